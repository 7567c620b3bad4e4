import type { GroupDef, Sends } from './group';
import { ModelBase } from './ModelBase';

/** The class of any group's model. */
export interface ModelClass {
    readonly def: GroupDef;
    new (): ModelBase;
    ins<M>(this: new () => M): M;
}

interface MessageModel<D extends GroupDef> {
    readonly def: D;
    new (): ModelBase & Sends<D>;
    /** The one model of its group, made at the first call. */
    ins<M>(this: new () => M): M;
}

/** The base of a group's model: reads what the server sends by `def`, and has a `sendN` for each request. */
export function messageModel<const D extends GroupDef>(def: D): MessageModel<D> {
    let instance: unknown;

    class GroupModel extends ModelBase {
        static readonly def = def;

        static ins<M>(this: new () => M): M {
            instance ??= new this();
            return instance as M;
        }

        constructor() {
            super(def);
        }
    }

    for (const id of Object.keys(def.out).map(Number)) {
        Object.defineProperty(GroupModel.prototype, `send${id - def.group * 1000}`, {
            value(this: GroupModel, ...args: unknown[]) {
                this.request(id, args);
            },
        });
    }
    return GroupModel as unknown as MessageModel<D>;
}
