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
import androidx.core.content.FileProvider
import java.io.File
import java.io.IOException
import kotlinx.coroutines.delay

private const val MIME_TYPE = "application/vnd.android.package-archive"

/**
 * New versions of the app. The system downloads them into the public folder, where anybody may change them: so
 * a private copy is made, and only that copy is checked and installed.
 */
class AppPackages(private val context: Context) {
  private val downloads = context.getSystemService(Context.DOWNLOAD_SERVICE) as DownloadManager
  private val idsByPath = mutableMapOf<String, Long>()

  suspend fun download(url: String, fileName: String, description: String, headers: Map<String, String>): String {
    val request = DownloadManager.Request(Uri.parse(url))
      .setTitle(fileName)
      .setDescription(description)
      .setMimeType(MIME_TYPE)
      .setNotificationVisibility(DownloadManager.Request.VISIBILITY_VISIBLE_NOTIFY_COMPLETED)
      .setDestinationInExternalPublicDir(Environment.DIRECTORY_DOWNLOADS, fileName)
    headers.forEach { (name, value) -> request.addRequestHeader(name, value) }
    val id = downloads.enqueue(request)
    awaitEnd(id)

    val copy = File(File(context.cacheDir, "packages").apply { mkdirs() }, File(fileName).name)
    ParcelFileDescriptor.AutoCloseInputStream(downloads.openDownloadedFile(id)).use { source ->
      copy.outputStream().use { target -> source.copyTo(target) }
    }
    idsByPath[copy.path] = id
    return copy.path
  }

  private suspend fun awaitEnd(id: Long) {
    while (true) {
      downloads.query(DownloadManager.Query().setFilterById(id)).use { row ->
        if (!row.moveToFirst()) throw IOException("The download was cancelled")
        val status = row.getInt(row.getColumnIndexOrThrow(DownloadManager.COLUMN_STATUS))
        if (status == DownloadManager.STATUS_SUCCESSFUL) return
        if (status == DownloadManager.STATUS_FAILED) {
          val reason = row.getInt(row.getColumnIndexOrThrow(DownloadManager.COLUMN_REASON))
          throw IOException("The download failed ($reason)")
        }
      }
      delay(500)
    }
  }

  /** Reading the signatures of a package file also checks that they fit its content. */
  @Suppress("DEPRECATION")
  fun hasOwnSigner(path: String): Boolean {
    val packages = context.packageManager
    val own = signers(packages.getPackageInfo(context.packageName, PackageManager.GET_SIGNATURES))
    val other = signers(packages.getPackageArchiveInfo(path, PackageManager.GET_SIGNATURES))
    return own.isNotEmpty() && own == other
  }

  @Suppress("DEPRECATION")
  private fun signers(info: PackageInfo?): Set<Signature> = info?.signatures?.toSet() ?: emptySet()

  fun openInstaller(path: String) {
    val uri = FileProvider.getUriForFile(context, "${context.packageName}.packages", File(path))
    val intent = Intent(Intent.ACTION_VIEW)
      .setDataAndType(uri, MIME_TYPE)
      .addFlags(Intent.FLAG_ACTIVITY_NEW_TASK or Intent.FLAG_GRANT_READ_URI_PERMISSION)
    context.startActivity(intent)
  }

  fun delete(path: String) {
    File(path).delete()
    idsByPath.remove(path)?.let { id -> downloads.remove(id) }
  }
}
