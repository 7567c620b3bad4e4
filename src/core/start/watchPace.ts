import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { GameState, GameStateManager } from './GameStateManager';

/** With fewer pictures in a second the game no longer moves, it jumps. */
const FEWEST = 12;
const SECOND = 1000;
/** Whoever draws nothing for so long does not play: the page slept. */
const ASLEEP = 3000;

/** Calls `slow` after each second of play in which the device could not keep up; returns what ends that. */
export function watchPace(slow: () => void): () => void {
    let pictures = 0;
    let since = clock.now;
    return frame.add('draw', () => {
        pictures++;
        const passed = clock.now - since;
        if (passed < SECOND) return;
        const isPlaying = GameStateManager.Instance.curState?.gameState() === GameState.map;
        if (isPlaying && passed < ASLEEP && (pictures * SECOND) / passed < FEWEST) slow();
        pictures = 0;
        since = clock.now;
    });
}
