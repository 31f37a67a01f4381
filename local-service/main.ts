import { PASSWORD } from './seed/members.ts';
import { startLocalService } from './start-local-service.ts';

const logins = [
  ['Anna', 'die Erste zum Ausprobieren: alles an, überall Neues'],
  ['Ben', 'Premium'],
  ['Clara', 'heute neu, ohne Bild'],
  ['Gero', 'Premium-Bonus, der bald endet'],
  ['Sperrfall, Auszeit, Abgelehnt', 'kommen durchs Formular, aber nicht hinein'],
  ['Formsperre, Formpause', 'weist schon das Formular ab'],
];

const port = Number(process.env.PORT ?? 8806);
const { origin, close } = await startLocalService({
  port,
  isCompressing: true,
  isBustling: true,
  isDeveloping: process.argv.includes('--dev'),
}).catch((error: NodeJS.ErrnoException) => {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} ist schon vergeben. Einen anderen nimmt der Dienst mit PORT=…`);
  process.exit(1);
});

console.log(`Die Community steht auf ${origin}\n\nEinloggen mit dem Passwort "${PASSWORD}" als`);
for (const [nick, about] of logins) console.log(`  ${nick?.padEnd(32)}${about}`);
console.log('\nWer sich neu registriert, ist nach einem Neustart wieder weg.');

for (const signal of ['SIGINT', 'SIGTERM']) process.once(signal, () => void close().then(() => process.exit()));
