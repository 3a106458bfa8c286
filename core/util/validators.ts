/** Returns true if the text is long enough for a search. */
export const validateQuery = (text: string | null | undefined): boolean => (text ?? '').trim().length >= 3;

export const isValidPhoneNumber = (text: string): boolean => text.length >= 10 && /^[+(]*\d{1,4}\)?[\d\s./-]*$/.test(text);

const LOCAL_PART = '(?:[^<>()[\\]\\\\,;:\\s@"]+|"[^"]+")';
const HOST = '(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:[a-z\\d-]+\\.)+[a-z]{2,})';
const EMAIL = new RegExp(`^${LOCAL_PART}@${HOST}$`);

export const isEmailValid = (text: string): boolean => {
  const address = text.toLowerCase();
  const hasValidDots = !/^\.|\.\.|\.@/.test(address);
  return hasValidDots && EMAIL.test(address);
};

/** Returns true if the text contains a web address, with or without "http://". */
export const isValidUrl = (text: string): boolean =>
  /(?:https?:\/\/.)?(?:www\.)?[-a-zA-Z0-9@:%._+~#=]{2,256}\.[a-z]{2,}\b[-a-zA-Z0-9@:%_+.~#?&/=]*/.test(text);

export const isPremiumUser = (accountType: string | null | undefined): boolean => accountType === 'premium';
