package fi.tavrin.phone

import android.content.Context
import android.net.Uri
import android.os.Handler
import android.os.Looper
import android.os.SystemClock
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.io.FileOutputStream
import java.util.concurrent.ConcurrentHashMap
import kotlin.concurrent.thread
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/** The few things that no package offers. No secret passes through here but on its way to the clipboard. */
class PhoneModule : Module() {
  private val context: Context
    get() = appContext.reactContext?.applicationContext ?: throw Exceptions.ReactContextLost()

  private val packages by lazy { AppPackages(context) }
  private val handler = Handler(Looper.getMainLooper())
  private val timers = ConcurrentHashMap<Int, Runnable>()

  override fun definition() = ModuleDefinition {
    Name("Phone")

    Events("timer")

    // The script's own timers stand still in the background, these do not.
    Function("startTimer") { id: Int, milliseconds: Double ->
      val work = Runnable {
        timers.remove(id)
        sendEvent("timer", mapOf("id" to id))
      }
      timers[id] = work
      handler.postDelayed(work, milliseconds.toLong())
    }

    Function("stopTimer") { id: Int ->
      timers.remove(id)?.let { work -> handler.removeCallbacks(work) }
    }

    // This clock goes on while the phone sleeps, and no setting changes it.
    Function("uptime") {
      SystemClock.elapsedRealtime().toDouble()
    }

    Function("moveToBack") {
      handler.post { appContext.currentActivity?.moveTaskToBack(true) }
    }

    AsyncFunction("syncFile") { uri: String ->
      val file = File(requireNotNull(Uri.parse(uri).path))
      FileOutputStream(file, true).use { it.fd.sync() }
    }

    AsyncFunction("copySecret") { text: String ->
      copySecret(context, text)
    }

    AsyncFunction("downloadPackage") Coroutine { url: String, fileName: String, description: String, headers: Map<String, String> ->
      withContext(Dispatchers.IO) { packages.download(url, fileName, description, headers) }
    }

    AsyncFunction("isThisApp") { path: String ->
      packages.isThisApp(path)
    }

    AsyncFunction("openInstaller") { path: String ->
      packages.openInstaller(path)
    }

    AsyncFunction("deletePackages") {
      packages.deleteAll()
    }

    // Nobody tells when the installer is done with a package, so it stays until the next start.
    OnCreate {
      thread { runCatching { packages.deleteAll() } }
    }

    OnDestroy {
      handler.removeCallbacksAndMessages(null)
    }
  }
}
