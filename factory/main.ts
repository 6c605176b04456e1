/*
 * Starts the factory on the first free port from PORT or 5000 upwards, sets its clock running,
 * sends out prices every three seconds and prints how to sign in.
 */
import { fileURLToPath } from 'node:url';
import { accounts } from './accounts';
import { trade } from './areas/trading';
import { type Factory, startFactory } from './Factory';

const dist = process.env.DIST ?? fileURLToPath(new URL('../dist', import.meta.url));

/** Takes the next port when one is taken. */
async function start(port: number): Promise<Factory> {
  try {
    return await startFactory({ port, dist });
  } catch (error) {
    // Only a taken port leads to another attempt; other errors end the start.
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return start(port + 1);
  }
}

process.env.DAYS_BEFORE ??= '35';
const factory = await start(Number(process.env.PORT ?? 5000));
factory.clock.run();
setInterval(() => factory.prices.tell(trade(factory.store)), 3000);
const { phone, password } = accounts[0]!;
console.log(`
  ${factory.url}

  Phone ${phone}, password ${password}

  In English, signed in: ${factory.url}/english
`);
