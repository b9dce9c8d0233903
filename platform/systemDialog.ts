let open = 0;

/** Whether a picker or a permission question that the app has asked for stands before it. */
export const isSystemDialogOpen = (): boolean => open > 0;

/** The phone reports the app as gone to the background while such a dialog is open, though the user has not left. */
export async function inSystemDialog<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  open++;
  try {
    return await ask();
  } finally {
    open--;
  }
}
