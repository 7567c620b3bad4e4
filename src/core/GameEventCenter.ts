import { log } from '#platform/log';
import type { In } from './contracts/messages';

/** What happens to the whole program. */
export const GameEvent = {
    stageResized: 1,
    connectionLost: 2,
    connectionError: 3,
    storeLimit: 4,
    reconnected: 5,
    addActivityButton: 6,
    removeActivityButton: 7,
    refreshActivityButton: 8,
    /** Something was dragged and let go; its data is the drag. */
    dragReleased: 13,
    dragMoved: 14,
} as const;

interface GameEventData {
    [GameEvent.stageResized]: { w: number; h: number };
    [GameEvent.connectionLost]: undefined;
    [GameEvent.connectionError]: undefined;
    [GameEvent.storeLimit]: In<16006>;
    [GameEvent.reconnected]: undefined;
    /** The button's row in `activebuttons`. */
    [GameEvent.addActivityButton]: number;
    [GameEvent.removeActivityButton]: number;
    [GameEvent.refreshActivityButton]: number;
    [GameEvent.dragReleased]: unknown;
    [GameEvent.dragMoved]: unknown;
}

type Payload<Id extends keyof GameEventData> = undefined extends GameEventData[Id]
    ? [data?: GameEventData[Id]]
    : [data: GameEventData[Id]];

export interface GameEventHandler {
    centerEventHandler(id: number, data?: unknown): void;
}

/** Hands events of the whole program to everyone who listens, at once and in the order of their listening. */
export class GameEventCenter {
    static readonly Instance = new GameEventCenter();
    private readonly handlers = new Map<number, GameEventHandler[]>();

    addListener(id: keyof GameEventData, handler: GameEventHandler): void {
        const handlers = this.handlers.get(id) ?? [];
        if (!handlers.includes(handler)) this.handlers.set(id, [...handlers, handler]);
    }

    removeListener(id: keyof GameEventData, handler: GameEventHandler): void {
        const handlers = this.handlers.get(id) ?? [];
        this.handlers.set(
            id,
            handlers.filter(other => other !== handler),
        );
    }

    dispatcher<Id extends keyof GameEventData>(id: Id, ...[data]: Payload<Id>): void {
        for (const handler of this.handlers.get(id) ?? []) {
            if (!this.handlers.get(id)?.includes(handler)) continue; // removed by a handler before it
            try {
                handler.centerEventHandler(id, data);
            } catch (error) {
                log.error(error);
            }
        }
    }
}
