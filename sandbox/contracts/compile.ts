/*
 * Compiles the Solidity files that lie beside it with solc and writes ABI, creation code and
 * runtime code of each deployable contract to compiled.json. A hash of the sources is stored with
 * them, so a test can tell when the JSON no longer fits. Compiling happens only when the script is
 * run directly; an import just lends out the reader and the hash.
 */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import type { Abi } from 'viem';

/** `npx tsx sandbox/contracts/compile.ts` writes compiled.json, after any change of a `.sol` file. */

const folder = __dirname;
const output = path.join(folder, 'compiled.json');

export interface CompiledContract {
  abi: Abi;
  /** Creates the contract. */
  bytecode: `0x${string}`;
  /** What then stands at its address. */
  code: `0x${string}`;
}

interface CompilerOutput {
  abi: Abi;
  evm: Record<'bytecode' | 'deployedBytecode', { object: string }>;
}

/**
 * Sorted by name, because the fingerprint hashes the JSON text and another key order would give
 * another hash for the same files.
 */
export function readSources(): Record<string, { content: string }> {
  const names = readdirSync(folder).filter(name => name.endsWith('.sol'));
  return Object.fromEntries(
    names.sort().map(name => [name, { content: readFileSync(path.join(folder, name), 'utf8') }]),
  );
}

/**
 * Covers file names as well as contents, but not the compiler settings: after a change of those
 * alone the hash stays the same. It keeps 16 hex digits, which is 64 bits.
 */
export const fingerprint = (sources: object) =>
  createHash('sha256').update(JSON.stringify(sources)).digest('hex').slice(0, 16);

function compile() {
  const sources = readSources();
  const settings = {
    // No base fee and no newer instructions: the contracts run on every chain here.
    evmVersion: 'berlin',
    optimizer: { enabled: true, runs: 200 },
    metadata: { bytecodeHash: 'none', appendCBOR: false },
    outputSelection: { '*': { '*': ['abi', 'evm.bytecode.object', 'evm.deployedBytecode.object'] } },
  };
  // Loaded here and not at the top, so that importing the fingerprint does not load the compiler.
  const solc = require('solc');
  const result = JSON.parse(solc.compile(JSON.stringify({ language: 'Solidity', sources, settings })));
  // Warnings are printed too, but only an error ends the run, and it does so before anything is
  // written: the earlier compiled.json then stays as it was.
  for (const problem of result.errors ?? []) console.error(problem.formattedMessage);
  if (result.errors?.some((problem: { severity: string }) => problem.severity === 'error')) process.exit(1);

  const contracts: Record<string, CompiledContract> = {};
  // Interfaces and abstract contracts have empty bytecode and are left out. The result is keyed by
  // contract name alone, so of two contracts with one name in different files the later replaces
  // the earlier.
  for (const file of Object.values<Record<string, CompilerOutput>>(result.contracts))
    for (const [name, { abi, evm }] of Object.entries(file))
      if (evm.bytecode.object)
        contracts[name] = {
          abi,
          bytecode: `0x${evm.bytecode.object}`,
          code: `0x${evm.deployedBytecode.object}`,
        };
  const lines = Object.entries(contracts).map(([name, value]) => `"${name}": ${JSON.stringify(value)}`);
  writeFileSync(
    output,
    `{\n"sources": "${fingerprint(sources)}",\n"contracts": {\n${lines.join(',\n')}\n}\n}\n`,
  );
  console.log(`${lines.length} contracts compiled`);
}

if (require.main === module) compile();
