import { workshop } from '../content/workshop/things';
import { NEED } from '../content/workshop/Workshop';
import { ownFolder } from './files';

/**
 * Builds front, client and gallery, with the list of the client's scripts, and answers the folder that holds them.
 * Each build has its own: an open page goes on with the scripts that it began with, whoever builds meanwhile.
 */
export async function buildPages(): Promise<string> {
    const folder = ownFolder('.cache/pages');
    await workshop.run({ need: NEED.first, isWanted: true }, 'pages', folder);
    return folder;
}
