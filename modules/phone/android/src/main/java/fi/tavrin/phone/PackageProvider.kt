package fi.tavrin.phone

import androidx.core.content.FileProvider

/** A provider class of our own, so that it never meets another package's in the merged manifest. */
class PackageProvider : FileProvider()
