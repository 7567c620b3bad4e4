import { loader } from '#platform/loader';
import { log } from '#platform/log';
import { cm } from '../cm';
import { late } from '../late';
import { ResKind, ResUrl } from '../ResUrl';
import { MapCells } from './mapFiles';

const START = 1;

/** Loads a map's cell file for the manager that draws its tiles, then starts the drawing. */
export async function readOriginal(file: string, tiles: { isReaded: boolean }): Promise<void> {
    const packed = await loader.bytes(ResUrl.url(file, ResKind.cells));
    if (!packed) return;
    try {
        cm.originalData = new MapCells(packed);
    } catch (error) {
        log.error(error);
        return;
    }
    log.info(`map version ${cm.originalData.version}`);
    tiles.isReaded = true;
    late.GameSceneManager.Instance.updateMap(START);
}
