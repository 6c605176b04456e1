import { accounts } from './accounts';
import { startFactory } from './Factory';

const dist = new URL('../dist', import.meta.url).pathname;

async function start(port: number): Promise<Awaited<ReturnType<typeof startFactory>>> {
  try {
    return await startFactory({ port, dist });
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    return start(port + 1);
  }
}

const factory = await start(Number(process.env.PORT ?? 5000));
factory.clock.run();
const [{ phone, password }] = accounts as [(typeof accounts)[0]];
console.log(`\n  ${factory.url}\n\n  Phone ${phone}, password ${password}\n`);
