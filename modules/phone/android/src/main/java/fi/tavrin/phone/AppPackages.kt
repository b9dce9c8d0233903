package fi.tavrin.phone

import android.app.DownloadManager
import android.content.Context
import android.content.Intent
import android.content.pm.PackageInfo
import android.content.pm.PackageManager
import android.content.pm.Signature
import android.net.Uri
import android.os.Environment
import android.os.ParcelFileDescriptor
import android.os.SystemClock
import androidx.core.content.FileProvider
import java.io.File
import java.io.IOException
import kotlinx.coroutines.delay

private const val MIME_TYPE = "application/vnd.android.package-archive"
private const val LAST_DOWNLOAD = "lastDownload"

/** The system waits for a network without end. We give up when no byte has come for this long. */
private const val PATIENCE_MS = 120_000L

/**
 * New versions of the app. The system downloads them into the public folder, where anybody may change them: so
 * a private copy is made, and only that copy is checked and installed.
 */
class AppPackages(private val context: Context) {
  private val downloads = context.getSystemService(Context.DOWNLOAD_SERVICE) as DownloadManager
  private val folder = File(context.cacheDir, "packages")
  private val notes = context.getSharedPreferences("packages", Context.MODE_PRIVATE)

  suspend fun download(url: String, fileName: String, description: String, headers: Map<String, String>): String {
    deleteAll()
    val request = DownloadManager.Request(Uri.parse(url))
      .setTitle(fileName)
      .setDescription(description)
      .setMimeType(MIME_TYPE)
      .setNotificationVisibility(DownloadManager.Request.VISIBILITY_VISIBLE)
      .setDestinationInExternalPublicDir(Environment.DIRECTORY_DOWNLOADS, fileName)
    headers.forEach { (name, value) -> request.addRequestHeader(name, value) }
    val id = downloads.enqueue(request)
    // The download outlives the app, so the next start must be able to find it.
    notes.edit().putLong(LAST_DOWNLOAD, id).apply()
    try {
      awaitEnd(id)
      val copy = File(folder.apply { mkdirs() }, File(fileName).name)
      ParcelFileDescriptor.AutoCloseInputStream(downloads.openDownloadedFile(id)).use { source ->
        copy.outputStream().use { target -> source.copyTo(target) }
      }
      return copy.path
    } finally {
      removeLastDownload()
    }
  }

  private suspend fun awaitEnd(id: Long) {
    var received = 0L
    var receivedAt = SystemClock.uptimeMillis()
    while (true) {
      downloads.query(DownloadManager.Query().setFilterById(id)).use { row ->
        if (!row.moveToFirst()) throw IOException("The download was cancelled")
        val status = row.getInt(row.getColumnIndexOrThrow(DownloadManager.COLUMN_STATUS))
        if (status == DownloadManager.STATUS_SUCCESSFUL) return
        if (status == DownloadManager.STATUS_FAILED) {
          val reason = row.getInt(row.getColumnIndexOrThrow(DownloadManager.COLUMN_REASON))
          throw IOException("The download failed ($reason)")
        }
        val bytes = row.getLong(row.getColumnIndexOrThrow(DownloadManager.COLUMN_BYTES_DOWNLOADED_SO_FAR))
        if (bytes != received) {
          received = bytes
          receivedAt = SystemClock.uptimeMillis()
        }
      }
      // Only after a look at the download, which has gone on while the system kept the app asleep.
      if (SystemClock.uptimeMillis() - receivedAt > PATIENCE_MS) throw IOException("The download has stalled")
      delay(500)
    }
  }

  /**
   * Whether a package has the name and the signer of this app: the same key may sign other apps too. Reading the
   * signatures of a package file also checks that they fit its content.
   */
  @Suppress("DEPRECATION")
  fun isThisApp(path: String): Boolean {
    val packages = context.packageManager
    val own = packages.getPackageInfo(context.packageName, PackageManager.GET_SIGNATURES)
    val other = packages.getPackageArchiveInfo(path, PackageManager.GET_SIGNATURES) ?: return false
    return other.packageName == context.packageName && signers(own).isNotEmpty() && signers(own) == signers(other)
  }

  @Suppress("DEPRECATION")
  private fun signers(info: PackageInfo): Set<Signature> = info.signatures?.toSet() ?: emptySet()

  fun openInstaller(path: String) {
    val uri = FileProvider.getUriForFile(context, "${context.packageName}.packages", File(path))
    val intent = Intent(Intent.ACTION_VIEW)
      .setDataAndType(uri, MIME_TYPE)
      .addFlags(Intent.FLAG_ACTIVITY_NEW_TASK or Intent.FLAG_GRANT_READ_URI_PERMISSION)
    context.startActivity(intent)
  }

  fun deleteAll() {
    folder.deleteRecursively()
    removeLastDownload()
  }

  /** Stops it if it still runs, and deletes its file in the public folder. */
  private fun removeLastDownload() {
    if (!notes.contains(LAST_DOWNLOAD)) return
    downloads.remove(notes.getLong(LAST_DOWNLOAD, 0))
    notes.edit().remove(LAST_DOWNLOAD).apply()
  }
}
