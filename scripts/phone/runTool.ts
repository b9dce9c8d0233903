import { spawnSync } from 'node:child_process';

/** Runs an installed tool to its end and gives what it has printed. Its failure is thrown with the same text. */
export function runTool(
  folder: string,
  tool: string,
  args: string[],
  env: Record<string, string> = {},
): string {
  const { status, stdout, stderr } = spawnSync('npx', ['--no-install', tool, ...args], {
    cwd: folder,
    env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
    encoding: 'utf8',
    maxBuffer: 100_000_000,
    shell: process.platform === 'win32',
  });
  if (status !== 0) throw new Error(`${tool} ${args[0]} failed:\n${stdout}\n${stderr}`);
  return stdout + stderr;
}
