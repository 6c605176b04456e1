/** A parameter, as far as all layouts have it. */
export interface Parameter {
  value: string | null;
  name?: string | null;
  chName?: string | null;
  title?: string | null;
  disabled?: boolean | null;
}

/** The parameter at a place such as `shootOut.speed1` or `customOptions.0`. */
export const parameterAt = (sheet: object, path: string) =>
  path.split('.').reduce((at: any, key) => at?.[key], sheet) as Parameter | null | undefined;

export const nameOf = ({ name, chName, title }: Parameter) => name ?? chName ?? title ?? null;
