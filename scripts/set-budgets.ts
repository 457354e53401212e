// npm run budgets
// Sets each budget to what a build weighs now, and two per cent of room.
import { readFileSync, writeFileSync } from 'node:fs'
import { buildApp, TEST_BUILD } from '../tests/kit/app.ts'
import { weigh } from './build/budgets.ts'

await buildApp()
for (const { name, file, kb } of await weigh(TEST_BUILD)) {
  const budget = Number((kb * 1.02).toFixed(1))
  const stands =
    name === 'styles.css'
      ? /(?<=STYLES_BUDGET_KB = )[\d.]+/
      : new RegExp(`(?<=name: '${name}'[^}]*budgetKb: )[\\d.]+`)
  writeFileSync(file, readFileSync(file, 'utf8').replace(stands, String(budget)))
  console.log(`${name}: ${kb.toFixed(1)} KB, budget ${budget}`)
}
