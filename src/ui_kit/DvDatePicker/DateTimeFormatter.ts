/** How the columns of a wheel are written: "yyyy年,MM月,dd日" are three of them. */
export const DateTimeFormatter = {
  splitDateFormat: (format: string) => format.split(/[|,\-._: ]+/).filter(Boolean),
  /** 3 is "03月" in the column "MM月". */
  formatDateTime: (value: number, pattern: string) =>
    pattern.replace(/([yMdHms])\1*/, (token) => String(value).padStart(token.length, '0')),
};
