import * as activity from './controls/activity';
import * as bag from './controls/bag';
import * as boss from './controls/boss';
import * as chat from './controls/chat';
import * as crossServer from './controls/crossServer';
import * as equipment from './controls/equipment';
import * as growth from './controls/growth';
import * as guild from './controls/guild';
import * as hunt from './controls/hunt';
import * as login from './controls/login';
import * as map from './controls/map';
import * as payment from './controls/payment';
import * as people from './controls/people';
import * as progress from './controls/progress';
import * as role from './controls/role';
import type { Takers } from './controls/Takers';
import { MODELS } from './messages/catalogue';
import { useWrittenReaders } from './messages/layout';
import type { IObserver } from './messages/ModelBase';
import type { ModelClass } from './messages/messageModel';
import { writtenReaders } from './writtenReaders';

const FILES = [activity, bag, boss, chat, crossServer, equipment, growth, guild, hunt, login, map, payment, people];
const CONTROLS: Record<string, Takers> = Object.assign({}, ...FILES, progress, role);

/** Hands every message to the Control that takes it. */
export class GameObserverManager implements IObserver {
    /** Message id -> what its Control does. */
    readonly takers = new Map<number, (data: never) => void>();

    constructor() {
        for (const [name, control] of Object.entries(CONTROLS)) {
            for (const [id, take] of Object.entries(control)) {
                if (this.takers.has(Number(id)))
                    throw new Error(`${name} takes message ${id}, which another Control has`);
                this.takers.set(Number(id), take);
            }
        }
    }

    /** Makes all message models and listens to them; called once, before the first message can arrive. */
    init(): void {
        useWrittenReaders(writtenReaders());
        const models: readonly ModelClass[] = MODELS;
        for (const Model of models) Model.ins().addObserver(this);
    }

    update(id: number, data?: unknown): void {
        this.takers.get(id)?.(data as never);
    }
}
