/** Told by the ending of the file's name. */
export const isVideo = (fileName: string) => /(^|\.)(mp4|mkv|avi|mov|wmv|flv|webm|m4v|3gp)$/i.test(fileName);
