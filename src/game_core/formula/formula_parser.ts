// Reads formula texts such as "ability_power * n1" or "t - 0.5 * sin(t * 3.14)".
import { FormulaError } from "./formula_error";
import {
  call,
  conditional,
  type FormulaNode,
  infix,
  literal,
  sequence,
  unary,
  variable,
} from "./formula_nodes";
import { INFIX_OPERATORS, type InfixOperator, UNARY_OPERATORS } from "./formula_operators";
import { type FormulaValue, NA, valueFromText, WORDS } from "./formula_value";

/** Names that are values in any letter case. */
const LITERALS: ReadonlyMap<string, FormulaValue> = new Map([...WORDS, ["undefined", NA]]);

const ESCAPES: Readonly<Record<string, string>> = { n: "\n", r: "\r", t: "\t", v: "\v" };

const SPACES = /[ \t\n\r]*/y;
/** "!" and ":" belong to a name, so operators made of them need a space before them. */
const IDENTIFIER = /[A-Za-z_$][\w$!:]*/y;
/**
 * The digits of the exponent may be missing, so that "1e" is taken whole and `number` can name the
 * mistake.
 */
const NUMBER = /(?:\d+\.?\d*|\.\d+)(?:[eE][+-]?\d*)?/y;

interface Operation {
  readonly operator: InfixOperator;
  readonly right: FormulaNode;
}

/**
 * Reads the whole text at once and throws at the first mistake in its form. Unset variables and
 * unknown functions come to light only when the node runs.
 */
export function parseFormula(text: string): FormulaNode {
  return new FormulaParser(text).parse();
}

/**
 * Goes down from `parse` through `expression` and `infixExpression` to `token`, which comes back
 * to `expression` for what stands in brackets. The methods share `position`, which moves only
 * forward. A reading method gives undefined, with nothing but spaces passed, when no such part
 * starts there; its caller decides whether that is an error.
 */
class FormulaParser {
  private position = 0;

  constructor(private readonly text: string) {}

  parse(): FormulaNode {
    const items: FormulaNode[] = [];
    for (;;) {
      const next = this.peek();
      // Items need no separator, so `1 2` is a sequence as well. A text without items becomes an
      // empty sequence, which yields NA.
      if (next === "") return items.length === 1 ? items[0]! : sequence(items);
      if (next === ";" || next === ",") this.position++;
      else items.push(this.expression() ?? this.fail(`unexpected "${this.peek()}"`));
    }
  }

  private expression(): FormulaNode | undefined {
    const test = this.infixExpression();
    if (!test || !this.skip("?")) return test;
    const consequent =
      this.expression() ??
      this.fail('expected a "consequent" expression for ternary conditional expression');
    // Without its ":" the condition alone is the value.
    if (!this.skip(":")) return test;
    // The alternate is a full expression again, so conditions chain to the right: with a = 3 and b
    // = 2, `a < b ? 1 : a == 3 ? 2 : 3` gives 2.
    const alternate =
      this.expression() ??
      this.fail('expected an "alternate" expression for ternary conditional expression');
    return conditional(test, consequent, alternate);
  }

  private infixExpression(): FormulaNode | undefined {
    const first = this.token();
    if (!first) return undefined;
    const operations: Operation[] = [];
    for (;;) {
      const name = this.infixOperator();
      if (!name) return joined(first, operations);
      const right =
        this.token() ?? this.fail(`expected expression after binary operator: "${name}"`);
      operations.push({ operator: INFIX_OPERATORS.get(name)!, right });
    }
  }

  /** The longest operator that stands here. */
  private infixOperator(): string | undefined {
    this.peek();
    // Longest first, or `**` would be read as `*`.
    for (let length = 3; length > 0; length--) {
      const name = this.text.slice(this.position, this.position + length);
      // Near the end the slice comes out shorter than `length`; taking it would push the position
      // past the end of the text.
      if (name.length < length || !INFIX_OPERATORS.has(name)) continue;
      this.position += length;
      return name;
    }
    return undefined;
  }

  private token(): FormulaNode | undefined {
    const next = this.peek();
    if (next === '"' || next === "'") return this.quoted(next);
    if (this.skip("[")) return sequence(this.list("]"));
    if (this.skip("(")) return this.called(this.group());
    const apply = UNARY_OPERATORS.get(next);
    if (apply) {
      this.position++;
      // The operand is a single token, so a sign binds tighter than any infix operator: `-2 ** 2`
      // is (-2) ** 2, or 4.
      return unary(apply, this.token() ?? this.fail(`unexpected "${this.peek()}"`));
    }
    return this.number() ?? this.identifier();
  }

  private group(): FormulaNode {
    const node = this.expression() ?? this.fail(`unexpected "${this.peek()}"`);
    return this.skip(")") ? node : this.fail("unclosed (");
  }

  private identifier(): FormulaNode | undefined {
    const name = this.match(IDENTIFIER);
    if (name === undefined) return undefined;
    // Looked up before variables, so a variable called "na" or "true" cannot be reached by its
    // name.
    const value = LITERALS.get(name.toLowerCase());
    if (value !== undefined) return this.called(literal(value));
    return this.called(this.skip("(") ? call(name, this.list(")")) : variable(name));
  }

  /** Only a plain name can be called, and nothing has members. */
  private called(node: FormulaNode): FormulaNode {
    const next = this.peek();
    if (next === "(") this.fail("expected function name identifier for function call expression");
    if (next === ".") this.fail('member access expressions like "a.b" are not supported');
    if (next === "[") this.fail('member access expressions like "a["b"]" are not supported');
    return node;
  }

  /** Items up to the closing character; commas between them may be left out. */
  private list(end: ")" | "]"): FormulaNode[] {
    const items: FormulaNode[] = [];
    while (!this.skip(end)) {
      if (this.peek() === "") this.fail(`expected termination character: "${end}"`);
      if (this.skip(",")) continue;
      items.push(this.expression() ?? this.fail("expected comma between arguments"));
    }
    return items;
  }

  private number(): FormulaNode | undefined {
    const digits = this.match(NUMBER);
    if (digits === undefined) return undefined;
    // Read without `peek`, so that spaces count: `2 x` is two items, `2x` an error.
    const next = this.text[this.position] ?? "";
    const shown = `"${digits}${next}"`;
    if (/[eE][+-]?$/.test(digits)) this.fail(`expected exponent in numeric literal: ${shown}`);
    if (/[A-Za-z_$]/.test(next)) this.fail(`variable names cannot start with a number: ${shown}`);
    if (next === ".") this.fail(`unexpected period in numeric literal: ${shown}`);
    return literal(Number.parseFloat(digits));
  }

  private quoted(quote: string): FormulaNode {
    let content = "";
    for (this.position++; this.position < this.text.length; this.position++) {
      const character = this.text[this.position]!;
      if (character === quote) {
        this.position++;
        // Quotes do not force a text: `'42'` becomes the number 42.
        return literal(valueFromText(content));
      }
      // Steps onto the escaped character, so a quote after a backslash does not end the text.
      if (character === "\\") content += ESCAPES[this.text[++this.position] ?? ""] ?? "";
      else content += character;
    }
    return this.fail(`unclosed quote after: "${content}"`);
  }

  /** The next character that is no space; nothing at the end. */
  private peek(): string {
    // Spaces are passed for good, so `position` then stands on the returned character and `skip`
    // can step over it.
    this.match(SPACES);
    return this.text[this.position] ?? "";
  }

  private skip(character: string): boolean {
    if (this.peek() !== character) return false;
    this.position++;
    return true;
  }

  private match(pattern: RegExp): string | undefined {
    // The patterns are sticky and shared by all parsers: they match only at `lastIndex`, which
    // therefore has to be set before each use.
    pattern.lastIndex = this.position;
    const found = pattern.exec(this.text)?.[0];
    this.position += found?.length ?? 0;
    return found;
  }

  private fail(message: string): never {
    throw new FormulaError(message, this.text, this.position);
  }
}

/** One node out of a row of operations, the tighter ones first. */
function joined(first: FormulaNode, operations: readonly Operation[]): FormulaNode {
  // Between two steps there is one operand more than there are operators, so a single node is left
  // in the end.
  const operands = [first];
  const operators: InfixOperator[] = [];
  const join = () => {
    // The right operand was pushed last and comes off first; swapped, `10 / 5` would be worked out
    // as 5 / 10.
    const right = operands.pop()!;
    operands.push(infix(operators.pop()!, operands.pop()!, right));
  };
  for (const { operator, right } of operations) {
    // An earlier operator that binds at least as tightly is joined first. In `2 + 3 * 4 - 10 / 5`
    // the `-` causes 3 * 4 and then 2 + 12 to be joined; the `/` waits on top of the `-`, and the
    // last loop makes 10 / 5 and then 14 - 2, which is 12.
    while (operators.length > 0 && operators.at(-1)!.precedence >= operator.precedence) join();
    operators.push(operator);
    operands.push(right);
  }
  while (operators.length > 0) join();
  return operands[0]!;
}
