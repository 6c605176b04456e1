/** What a repair, a check or a list is about: machines or moulds, as the server's paths call them. */
export type Target = 'device' | 'mold';
