/** The phone's preferences. A value of null removes the key. */
export const DvSpUtil = {
  getString: (key: string, defValue: string | null = null) => localStorage.getItem(key) ?? defValue,
  getBool: (key: string, defValue = false) => (localStorage.getItem(key) ?? String(defValue)) === 'true',
  setString(this: void, key: string, value: string | null) {
    if (value === null) localStorage.removeItem(key);
    else localStorage.setItem(key, value);
  },
  setBool: (key: string, value: boolean) => localStorage.setItem(key, String(value)),
};
