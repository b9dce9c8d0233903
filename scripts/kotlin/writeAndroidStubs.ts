import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import ts from 'typescript';

type Classes = Map<string, ts.ClassDeclaration>;

const DECLARATIONS = ['android-platform-37.d.ts', 'androidx-32.d.ts'];

/** What our sources reach through other classes, without importing it. */
const REACHED = [
  ...['android.app.Activity', 'android.content.SharedPreferences', 'android.content.res.Configuration'],
  ...['android.database.Cursor', 'android.os.Bundle', 'android.content.DialogInterface'],
  ...['android.content.pm.PermissionInfo', 'android.widget.FrameLayout', 'android.webkit.WebChromeClient'],
  ...['android.webkit.WebView', 'androidx.appcompat.app.AppCompatActivity'],
];

/** The declarations know only `number`, which is taken for an `int`. These members take or give a `long`. */
const TAKES_LONG =
  /^(openDownloadedFile|setFilterById|postDelayed|remove|putLong|SharedPreferences\.getLong)$/;
const GIVES_LONG = /^(enqueue|getLong|uptimeMillis)$/;

const PLAIN_TYPES: Record<string, string> = {
  string: 'String',
  any: 'Object',
  void: 'void',
  boolean: 'boolean',
};

/** Every class by its full name. Inner classes stand under the name of their outer one. */
function readClasses(folder: string): Classes {
  const classes: Classes = new Map();
  function visit(node: ts.Node, names: string[]) {
    if (ts.isModuleDeclaration(node)) visit(node.body!, [...names, node.name.text]);
    else if (ts.isClassDeclaration(node)) classes.set([...names, node.name!.text].join('.'), node);
    else if (ts.isSourceFile(node) || ts.isModuleBlock(node))
      for (const statement of node.statements) visit(statement, names);
  }
  for (const file of DECLARATIONS) {
    const text = readFileSync(path.join(folder, file), 'utf8');
    visit(ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true), []);
  }
  return classes;
}

const className = (type: string) => type.replace(/^globalAndroid/, 'android').replace(/<.*/s, '');
const outermost = (name: string) => /^[a-z\d.]+[A-Z]\w*/.exec(name)?.[0] ?? name;
const shortName = (name: string) => name.slice(name.lastIndexOf('.') + 1);

const inherited = (declaration: ts.ClassDeclaration, keyword: ts.SyntaxKind) =>
  declaration.heritageClauses
    ?.find(clause => clause.token === keyword)
    ?.types.map(type => className(type.getText())) ?? [];

class Stubs {
  /** The classes that get a stub: those asked for and their ancestors. */
  readonly names: Set<string>;

  constructor(
    private readonly classes: Classes,
    wanted: string[],
  ) {
    this.names = new Set(wanted.map(outermost));
    for (const name of this.names) {
      const declaration = classes.get(name);
      if (!declaration) throw new Error(`Android has no class ${name}`);
      const [parent] = inherited(declaration, ts.SyntaxKind.ExtendsKeyword);
      if (parent?.startsWith('android')) this.names.add(outermost(parent));
    }
  }

  /** Nothing for a class without a stub. A member that uses such a class is left out. */
  private javaType(declared: string, isLong = false): string | undefined {
    const type = declared.replaceAll(' | null', '');
    if (type.startsWith('"')) return 'String';
    if (/^(number$|-?\d)/.test(type)) return isLong ? 'long' : 'int';
    const element = /^androidNative\.Array<(.*)>$/.exec(type)?.[1];
    if (element) return this.javaType(element, isLong)?.concat('[]');
    const name = className(type);
    return (
      PLAIN_TYPES[name] ?? (name.startsWith('java.') || this.names.has(outermost(name)) ? name : undefined)
    );
  }

  private field(field: ts.PropertyDeclaration): string | undefined {
    const type = this.javaType((field.type ?? field.initializer)?.getText() ?? 'any');
    return field.name.getText() === 'class' ? undefined : type && `${type} ${field.name.getText()};`;
  }

  private method(owner: string, method: ts.MethodDeclaration | ts.ConstructorDeclaration, body: string) {
    const name = method.name?.getText() ?? owner;
    const takesLong = TAKES_LONG.test(name) || TAKES_LONG.test(`${owner}.${name}`);
    const parameters = method.parameters.map(({ type }) => this.javaType(type!.getText(), takesLong));
    const result = method.name ? this.javaType(method.type?.getText() ?? 'void', GIVES_LONG.test(name)) : '';
    if (result === undefined || parameters.includes(undefined)) return undefined;
    // The download manager takes its ids as any number of arguments, which the declarations write as an array.
    const list = parameters.map((type, index) => `${type === 'long[]' ? 'long...' : type} p${index}`);
    return `${result} ${name}(${list.join(', ')})${body}`;
  }

  private member(owner: string, member: ts.ClassElement, isInterface: boolean): string | undefined {
    let text: string | undefined;
    if (ts.isMethodDeclaration(member)) text = this.method(owner, member, isInterface ? ';' : ' {}');
    else if (isInterface) return undefined;
    else if (ts.isConstructorDeclaration(member)) text = this.method(owner, member, ' {}');
    else if (ts.isPropertyDeclaration(member)) text = this.field(member);

    const mayBeNull = (member as ts.PropertyDeclaration).type?.getText().endsWith('| null');
    const isStatic = ts.getCombinedModifierFlags(member) & ts.ModifierFlags.Static;
    const modifiers = [mayBeNull && '@org.jetbrains.annotations.Nullable', 'public', isStatic && 'static'];
    return text && [...modifiers.filter(Boolean), text].join(' ');
  }

  source(name: string): string {
    const declaration = this.classes.get(name)!;
    // An interface is declared as a class too. Only the comment of its constructor tells them apart.
    const binaryName = name.replace(/(?<=[A-Z]\w*)\./g, '$');
    const isInterface = declaration.getText().includes(`instance of the ${binaryName} interface`);

    const head = ['public', name !== outermost(name) && 'static', isInterface ? 'interface' : 'class'];
    head.push(shortName(name));
    const [parent] = inherited(declaration, ts.SyntaxKind.ExtendsKeyword);
    if (!isInterface && parent && this.javaType(parent)) head.push('extends', parent);
    // Of all interfaces Kotlin needs only these, for `use`.
    const closeable = inherited(declaration, ts.SyntaxKind.ImplementsKeyword).filter(one =>
      /Closeable$/.test(one),
    );
    if (closeable.length) head.push(isInterface ? 'extends' : 'implements', closeable.join(', '));

    // Overloads for different kinds of numbers come out alike.
    const members = new Set(declaration.members.map(one => this.member(shortName(name), one, isInterface)));
    const inner = [...this.classes.keys()].filter(other => other === `${name}.${shortName(other)}`);
    const lines = [...members, ...inner.map(other => this.source(other))].filter(Boolean);
    return `${head.filter(Boolean).join(' ')} {\n${lines.join('\n')}\n}`;
  }
}

/**
 * Android's own library is in no package registry, but TypeScript declarations of it are. This writes Java classes
 * without bodies from them, for all that the given Kotlin files import.
 */
export function writeAndroidStubs(declarations: string, kotlinFiles: string[], output: string): void {
  const imported = kotlinFiles.flatMap(file =>
    // The declarations lack `androidx.webkit`.
    [...readFileSync(file, 'utf8').matchAll(/^import (android(?:x(?!\.webkit))?\.\S+)/gm)].map(
      ([, name]) => name,
    ),
  );
  const stubs = new Stubs(readClasses(declarations), [...REACHED, ...imported]);
  for (const name of stubs.names) {
    const file = `${path.join(output, ...name.split('.'))}.java`;
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(file, `package ${name.slice(0, name.lastIndexOf('.'))};\n${stubs.source(name)}\n`);
  }
}
