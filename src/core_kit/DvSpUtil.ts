/** What a full store does not take: it holds as long as the app is open. */
const unstored = new Map<string, string>();

/** The phone's preferences. A value of null removes the key. */
export const DvSpUtil = {
  getString: (key: string, defValue: string | null = null) => localStorage.getItem(key) ?? unstored.get(key) ?? defValue,
  getBool: (key: string, defValue = false) => DvSpUtil.getString(key, String(defValue)) === 'true',
  setString(this: void, key: string, value: string | null) {
    unstored.delete(key);
    if (value === null) return localStorage.removeItem(key);
    try {
      localStorage.setItem(key, value);
    } catch {
      localStorage.removeItem(key); // the old one
      unstored.set(key, value);
    }
  },
  setBool: (key: string, value: boolean) => DvSpUtil.setString(key, String(value)),
};
