/** The texts that the kit's own controls show. */
export interface DvBaseString {
  cancel: string;
  confirm: string;
  ok: string;
  iKnow: string;
  search: string;
  selectAll: string;
  noData: string;
  loading: string;
  noPermission: string;
  more: string;
  collapse: string;
  averageValue: string;
  drag: string;
  pleaseInput: string;
  pleaseChoose: string;
  pleaseAdd: string;
  rangeLeftNotGreater: string;
  total: string;
  itemUnit: string;
  takePhoto: string;
  chooseFromAlbum: string;
  selectFile: string;
  tapToUploadImage: string;
  mainImage: string;
  setAsMainImage: string;
  imageUploadFailed: string;
  fileLoadFailed: string;
  fileTypeNotSupported: string;
  videoPlayback: string;
  pleaseChooseTime: string;
  timeRange: string;
  to: string;
  endBeforeStart: string;
  byDay: string;
  byMonth: string;
  byYear: string;
  yearFormat: string;
  yearMonthFormat: string;
  yearMonthDayFormat: string;
  hourFormat: string;
  minuteFormat: string;
  secondFormat: string;
  /** Monday to Sunday. */
  weekShortName: string[];
  weekFullName: string[];
}

/** Where the kit takes its texts from: the app puts its own table here before anything shows. */
export const DvIntl = { currentResource: {} as DvBaseString };
