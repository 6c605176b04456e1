/** What differs between the maintenance of machines and that of moulds. */
export const maintenanceTwins = {
  device: {
    title: 'mac_maintain',
    details: 'mac_maintain_details',
    area: 'deviceProtect',
    idKey: 'deviceId',
    documents: 'EqMaintenance',
    documentsOf: 'machineId',
    /** What used spare parts are booked under. */
    useType: '设备保养',
    finishQuestion: 'confirm_finish_device_maintenance_hint',
    removeQuestion: 'confirm_delete_device_maintenance_hint',
    /** Under which the phone remembers the filters. */
    saveKey: 'mac_maintain',
    workId: '14',
  },
  mold: {
    title: 'mold_maintain',
    details: 'mold_maintain_details',
    area: 'moldProtect',
    idKey: 'moldId',
    documents: 'MdMaintenance',
    documentsOf: 'mouldId',
    useType: '模具保养',
    finishQuestion: 'confirm_finish_mold_maintenance_hint',
    removeQuestion: 'confirm_delete_mold_maintenance_hint',
    saveKey: 'mold_maintain',
    workId: '12',
  },
} as const;
