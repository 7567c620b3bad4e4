import { CONFIG, openStage } from '#front/start/openStage';
import { loader } from '#platform/loader';

/** Has the loading bar. */
const SHEET = 'front-sheet_json';

/**
 * A page of another version shares no script with this client, so the front's stage is unknown here: the client opens one
 * of its own in its place.
 */
export async function openOwnStage(): Promise<void> {
    const place = document.getElementById('game');
    if (!place) throw new Error('The page has no place for the game');
    place.replaceChildren();
    await openStage(place);
    await loader.config(CONFIG); // the loading bar and the picture behind it are the front's
    await loader.load(SHEET);
}
