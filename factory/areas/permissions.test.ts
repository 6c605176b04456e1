import { readdir } from 'node:fs/promises';
import { expect, test } from 'vitest';
import assy from '../../src/page_kit/action/permissions/permission_data_assy.json';
import cnc from '../../src/page_kit/action/permissions/permission_data_cnc.json';
import imm from '../../src/page_kit/action/permissions/permission_data_imm.json';
import { expand, type Route } from '../area';
import { appRights } from '../store/organisation';

const files = (await readdir(import.meta.dirname)).filter((file) => !file.includes('.test.'));
const areas = await Promise.all(files.map(async (file) => (await import(/* @vite-ignore */ `./${file}`)).default as Route[]));

/** Some rights of moulding plants begin with the server's name; and what is built for one plant type is not yet for all. */
const shapeOf = (path: string) => path.replace(/^nimbra\//, '').replace(/\/(imm|cnc|assembly)\//, '/…/');
const operationOf = (path: string) => path.split('/').at(-1)!;
const answered = areas.flat().flatMap(({ path }) => expand(path));
const shapes = new Set(answered.map(shapeOf));
const operations = new Set(answered.map(operationOf));

// The server denies a right to a path that it does not know, and the button stays pale for everybody.
test.each([
  ['injection-moulding', imm],
  ['CNC', cnc],
  ['assembly', assy],
])('the rights of %s plants name the operations as the server does', (_, { function: functions }) => {
  const paths = Object.values(functions).flatMap((rights) => Object.values<string>(rights));
  const built = paths.filter((path) => operations.has(operationOf(path)));
  expect(built.length).toBeGreaterThan(10);
  expect(built.filter((path) => !shapes.has(shapeOf(path)))).toEqual([]);
});

test('each right of a person opens buttons that the app has', () => {
  const names = appRights.flatMap(({ modules }) => modules.flatMap(({ rights }) => rights.flatMap(({ opens }) => opens)));
  const buttons = names.filter((name) => name.includes('.'));
  expect(buttons).toContain('taskOrder.end');
  for (const button of buttons) expect(cnc.function).toHaveProperty(button, expect.any(String));
});
