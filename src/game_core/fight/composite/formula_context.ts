/** The variables that a formula may name: one map for each use of an ability, shared by its actions. */
export type FormulaContext = Map<string, number | string>;
