/** What links call otherwise than we do. */
const ourNames = {
  macId: 'machineId',
  madId: 'machineId',
  deviceId: 'machineId',
  macName: 'machineName',
  macType: 'machineType',
  moldId: 'mouldId',
  moldName: 'mouldName',
  processId: 'procedureId',
  helpMacId: 'auxiliaryId',
  partId: 'productId',
  downtimeId: 'stopId',
  repairId: 'reworkId',
  organId: 'nodeId',
  pushMacType: 'supplyType',
  isSon: 'isUnit',
  accId: 'companyId',
  ID: 'purchaseId',
  orderId: 'offerId',
  canChangeMac: 'canChangeMachine',
};

/** The link, saying under our names, too, what it says under others. */
export function inOurWords(link: string) {
  const [path, query] = link.split('?');
  if (!query) return link;
  const params = new URLSearchParams(query);
  for (const [name, ours] of Object.entries(ourNames)) if (params.has(name)) params.set(ours, params.get(name)!);
  return `${path}?${params}`;
}
