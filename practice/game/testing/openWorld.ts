import { Clock } from '#platform/clock';
import { sampleData } from '../../sample';
import { GameServer, type GameServerOptions } from '../GameServer';
import { SaveFile } from '../SaveFile';

const data = await sampleData();

/** The sample world on a clock of its own, without luck and without delay. */
export const openWorld = (options: Partial<GameServerOptions> = {}): GameServer =>
    new GameServer({
        clock: new Clock(1_700_000_000_000),
        data,
        saves: new SaveFile(null),
        random: () => 0.5,
        latency: () => 0,
        onError(error) {
            throw error;
        },
        ...options,
    });
