package fi.tavrin.phone

import android.content.ClipData
import android.content.ClipDescription
import android.content.ClipboardManager
import android.content.Context
import android.os.PersistableBundle

/** A clip that is marked as sensitive shows in no preview and stays out of the keyboard's history. */
fun copySecret(context: Context, text: String) {
  val clip = ClipData.newPlainText("", text)
  clip.description.extras = PersistableBundle().apply { putBoolean(ClipDescription.EXTRA_IS_SENSITIVE, true) }
  (context.getSystemService(Context.CLIPBOARD_SERVICE) as ClipboardManager).setPrimaryClip(clip)
}
