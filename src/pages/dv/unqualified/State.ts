/** The states of a record about unqualified products, as the server writes them. */
export const State = { toReview: '0', inReview: '1', toAnalyse: '2', toConfirm: '3', ended: '4' } as const;
