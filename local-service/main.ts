/*
 * Starts the local service, then prints its address and the members to log in as. Nothing is
 * printed before the service has started, because the top-level await holds back the rest. A busy
 * port ends the process with a hint and exit code 1.
 */
import { PASSWORD } from './seed/members.ts';
import { startLocalService } from './start-local-service.ts';

const logins = [
  ['Anna', 'the best one to start with, has data for nearly every feature'],
  ['Ben', 'has premium'],
  ['Clara', 'has registered today, without a picture'],
  ['Gero', 'has a premium bonus that ends soon'],
  ['Sperrfall, Auszeit, Abgelehnt', 'are rejected after the login form'],
  ['Formsperre, Formpause', 'are rejected by the login form'],
];

const port = Number(process.env.PORT ?? 8806);
const { origin, close } = await startLocalService({
  port,
  isCompressing: true,
  isBustling: true,
  isDeveloping: process.argv.includes('--dev'),
}).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is already in use. Choose another one with PORT=…`);
  process.exit(1);
});

console.log(`The community runs at ${origin}\n\nLog in with the password "${PASSWORD}" as`);
for (const [nick, about] of logins) console.log(`  ${nick?.padEnd(32)}${about}`);
console.log('\nNewly registered members are deleted at the next restart.');

// Once a signal has arrived, its listener is gone, so a second Ctrl+C during a slow close ends the
// process at once.
for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void close().then(() => process.exit()));
