/** Hands a file to the browser, which keeps it where its user wants. */
export async function download(url: string, fileName: string): Promise<void> {
  const blob = await (await fetch(url)).blob();
  const link = document.createElement('a');
  link.href = URL.createObjectURL(blob);
  link.download = fileName;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
