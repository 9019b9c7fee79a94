package com.etarv.smsretriever

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
import androidx.core.content.ContextCompat
import com.google.android.gms.auth.api.phone.SmsRetriever
import com.google.android.gms.common.ConnectionResult
import com.google.android.gms.common.GoogleApiAvailability
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

private const val ON_MESSAGE = "onMessage"

/**
 * Hands over the text messages that end with this app's hash, while somebody listens. Google's service finds them,
 * which needs no permission. Nothing here may write a message to the log.
 */
class SmsRetrieverModule : Module() {
  /** The application, while the receiver is registered. An activity would lose what arrives while it is paused. */
  private var application: Context? = null
  private var latest: String? = null

  private val receiver = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) {
      val text = intent.getStringExtra(SmsRetriever.EXTRA_SMS_MESSAGE)
      if (text == null || text == latest) return
      latest = text
      sendEvent(ON_MESSAGE, mapOf("text" to text))
      // The service stops after one message, and a late one can be followed by that which was asked for since.
      waitForMessage(context)
    }
  }

  override fun definition() = ModuleDefinition {
    Name("SmsRetriever")
    Events(ON_MESSAGE)
    OnStartObserving { start() }
    OnStopObserving { stop() }
    OnDestroy { stop() }
  }

  private fun start() {
    val context = appContext.reactContext?.applicationContext ?: return
    // Where Google's services are missing or too old, the client would ask the customer to install them.
    if (GoogleApiAvailability.getInstance().isGooglePlayServicesAvailable(context) != ConnectionResult.SUCCESS) return
    latest = null
    application = context
    val messages = IntentFilter(SmsRetriever.SMS_RETRIEVED_ACTION)
    val fromGoogle = SmsRetriever.SEND_PERMISSION
    ContextCompat.registerReceiver(context, receiver, messages, fromGoogle, null, ContextCompat.RECEIVER_EXPORTED)
    waitForMessage(context)
  }

  /** For five minutes. */
  private fun waitForMessage(context: Context) {
    SmsRetriever.getClient(context).startSmsRetriever()
  }

  private fun stop() {
    application?.unregisterReceiver(receiver)
    application = null
  }
}
