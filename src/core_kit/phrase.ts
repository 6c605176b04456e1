/** One phrase from several texts: those in Chinese stand side by side, others have a blank between them. */
export const phrase = (...texts: string[]) => texts.filter(Boolean).join(/[一-龥]/.test(texts.join('')) ? '' : ' ');
