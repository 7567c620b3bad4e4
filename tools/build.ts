import { refusal } from './content';
import { publish } from './publish';

/** `npm run build -- <version> [<folder that holds resource/>]` fills `release/` with all that goes onto the servers. */
const [version = '', content = ''] = process.argv.slice(2);
const to = 'release';
const reason = refusal(version, content);
if (reason) {
    console.error(reason);
    process.exit(1);
}
await publish(version, to, content);
console.log(`${to}/ holds version ${version}.`);
