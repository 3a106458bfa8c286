export type UploadProgress = (sent: number, total: number) => void;
export interface CancelToken { readonly signal: AbortSignal }
