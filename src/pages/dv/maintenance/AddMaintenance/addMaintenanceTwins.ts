/** What differs between the forms that start the maintenance of a machine and of a mould. */
export const addMaintenanceTwins = {
  device: {
    title: 'add_mac_maintenance',
    object: 'maintenance_mac',
    key: 'protectDeviceId',
    staff: 'MAC_MAINTENANCER',
    objectFirst: 'please_select_device_first',
    noPlan: 'device_no_relative_plan_hint',
  },
  mold: {
    title: 'add_mold_maintenance',
    object: 'maintenance_mold',
    key: 'protectMoldId',
    staff: 'MOLD_MAINTENANCER',
    objectFirst: 'please_select_mold_first',
    noPlan: 'mold_no_relative_plan_hint',
  },
} as const;
