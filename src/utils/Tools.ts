export const Tools = {
  /** 6 to 16 letters and digits, with at least one of each. */
  isValidPwd: (text: string) => /^(?=.*[a-z])(?=.*\d)[a-z\d]{6,16}$/i.test(text),
};
