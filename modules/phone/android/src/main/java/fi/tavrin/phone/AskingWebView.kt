package fi.tavrin.phone

import android.Manifest.permission.CAMERA
import android.app.AlertDialog
import android.content.pm.PackageManager
import android.net.Uri
import android.webkit.PermissionRequest
import android.webkit.ValueCallback
import android.webkit.WebView
import androidx.webkit.WebViewFeature
import com.facebook.react.ReactPackage
import com.facebook.react.bridge.NativeModule
import com.facebook.react.bridge.ReactApplicationContext
import com.facebook.react.modules.core.PermissionAwareActivity
import com.facebook.react.modules.core.PermissionListener
import com.facebook.react.uimanager.ViewManager
import com.reactnativecommunity.webview.RNCWebChromeClient
import com.reactnativecommunity.webview.RNCWebView
import com.reactnativecommunity.webview.RNCWebViewManager
import com.reactnativecommunity.webview.RNCWebViewModule
import com.reactnativecommunity.webview.RNCWebViewWrapper

/** The package gives a page the camera unasked once the app may use it. This client asks for each site. */
private class AskingClient(private val page: RNCWebView) : RNCWebChromeClient(page) {
  private val allowed = mutableSetOf<Uri>()

  override fun onPermissionRequest(request: PermissionRequest) {
    val activity = page.themedReactContext.currentActivity
    // The app itself may use nothing else that a page can ask for.
    val isForCamera = request.resources.singleOrNull() == PermissionRequest.RESOURCE_VIDEO_CAPTURE
    if (activity == null || !page.isShown || !isForCamera) return request.deny()
    val allow = { withCamera { mayUse -> if (mayUse) request.grant(request.resources) else request.deny() } }
    if (request.origin in allowed) return allow()
    val packages = activity.packageManager
    AlertDialog.Builder(activity)
      .setTitle(request.origin.host)
      // The system's own words for it, in the phone's language.
      .setMessage(packages.getPermissionInfo(CAMERA, 0).loadLabel(packages))
      .setPositiveButton(android.R.string.ok) { _, _ ->
        allowed.add(request.origin)
        allow()
      }
      .setNegativeButton(android.R.string.cancel) { _, _ -> request.deny() }
      .setOnCancelListener { request.deny() }
      .show()
  }

  override fun onShowFileChooser(view: WebView, answer: ValueCallback<Array<Uri>>, wanted: FileChooserParams): Boolean {
    // The package opens the camera at once for photos only. For a video, the camera is among the choices.
    val atOnce = wanted.isCaptureEnabled && wanted.acceptTypes.none { it.startsWith("video") }
    val choose = {
      announceDialog()
      page.themedReactContext.getNativeModule(RNCWebViewModule::class.java)!!
        .startPhotoPickerIntent(answer, wanted.acceptTypes, wanted.mode == FileChooserParams.MODE_OPEN_MULTIPLE, atOnce)
    }
    if (!wanted.isCaptureEnabled) return choose()
    // Without the permission, the package would never answer the page.
    withCamera { mayUse -> if (mayUse) choose() else answer.onReceiveValue(null) }
    return true
  }

  /** Asks for the app's own permission where it is still missing. */
  private fun withCamera(then: (Boolean) -> Unit) {
    val activity = page.themedReactContext.currentActivity as? PermissionAwareActivity ?: return then(false)
    if (activity.checkSelfPermission(CAMERA) == PackageManager.PERMISSION_GRANTED) return then(true)
    announceDialog()
    activity.requestPermissions(arrayOf(CAMERA), 1, PermissionListener { _, _, answers ->
      then(answers.firstOrNull() == PackageManager.PERMISSION_GRANTED)
      true
    })
  }

  /** The system's dialogs send the app to the background. The script must know that the user has not left. */
  private fun announceDialog() = page.themedReactContext.emitDeviceEvent("pageOpensDialog")
}

class AskingWebViewManager : RNCWebViewManager() {
  // The page is loaded in here, after all props are set.
  override fun onAfterUpdateTransaction(view: RNCWebViewWrapper) {
    val page = view.webView
    if (page.webChromeClient !is AskingClient) page.webChromeClient = AskingClient(page)
    // There the package takes what an inner frame says for the page's own words, so nobody may speak to the app.
    if (!WebViewFeature.isFeatureSupported(WebViewFeature.WEB_MESSAGE_LISTENER))
      page.removeJavascriptInterface("ReactNativeWebView")
    super.onAfterUpdateTransaction(view)
  }
}

/** Must come after the web view's own package: of two view managers with the same name, React Native takes the later. */
class AskingWebViewPackage : ReactPackage {
  override fun createNativeModules(reactContext: ReactApplicationContext): List<NativeModule> = emptyList()

  override fun createViewManagers(reactContext: ReactApplicationContext): List<ViewManager<*, *>> =
    listOf(AskingWebViewManager())
}
