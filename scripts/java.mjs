import { spawnSync } from 'node:child_process';
import path from 'node:path';
import { installFromDebian } from './installFromDebian.mjs';

/** The Java that Gradle would take: the one in `JAVA_HOME`, else the one on the PATH. Nothing when it does not run. */
export function findJava() {
  const { JAVA_HOME } = process.env;
  const java = JAVA_HOME ? path.join(JAVA_HOME, 'bin', 'java') : 'java';
  return spawnSync(java, ['-version']).status === 0 ? java : undefined;
}

/** Finds Java for the Kotlin compiler, and installs Debian's where that is possible. */
export function findOrInstallJava() {
  if (!findJava() && !process.env.JAVA_HOME) installFromDebian('a JDK', ['default-jdk-headless']);
  return findJava();
}
