import { type Row, row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { type ILimitedPoolItem, LimitedPool } from '../../scene/LimitedPool';
import { FighterObject } from './FighterObject';

const UNKNOWN: Row<'monster'> = row('monster');

/** A monster. */
export class MonsterObject extends FighterObject implements ILimitedPoolItem {
    static readonly pool = new LimitedPool<MonsterObject>(MonsterObject, 30);
    monsterid = 0;
    config: Row<'monster'> = UNKNOWN;
    /** In place of the row's model; 0: as the row says. */
    model = 0;
    masterId = Long.Zero;
    ownerName = '';
    /** The guild whose cart it is. */
    createUnion = Long.Zero;
    /** In 1/100 %: how often it numbs. */
    maBiRate = 0;
    /** Effect of the circle around it. */
    xialvguanghuan = 0;
    /** Server seconds. */
    nextRecoverHpTime = 0;

    returnToPool(): void {
        this.clear();
    }

    override clear(): void {
        Object.assign(this, BLANK, { arpgBuffList: {} });
    }

    disposePermanent(): void {}

    dispose(): void {
        MonsterObject.pool.push(this);
    }
}

const BLANK: Readonly<MonsterObject> = new MonsterObject();
