import type { PlayerBean } from '#core/contracts/messages';
import { Long } from '#net/messages/Long';
import { type ILimitedPoolItem, LimitedPool } from '../../scene/LimitedPool';
import { FighterObject } from './FighterObject';

/** A player's character. */
export class PlayerObject extends FighterObject implements ILimitedPoolItem {
    static readonly pool = new LimitedPool<PlayerObject>(PlayerObject, 60);
    /** The role, which stays the same on every map. */
    userId = Long.Zero;
    masterId: Long | null = null;
    groupId = Long.Zero;
    level = 0;
    treasure = 0;
    suitId = 0;
    /** Badges of the operator's platform. */
    blueBean: PlayerBean['bean'] = null;
    yellowBean: PlayerBean['extraBean'] = null;
    lingbaoType = 0;
    invisible = false;
    isCollect = false;
    criminal = false;
    lightRingId = 0;
    teQuan = 0;
    unionPosition = 0;
    juyiLevel = 0;
    assistTargetId = Long.Zero;
    /** Buffs that never end, by their row. */
    foreverBuffer: number[] = [];
    /** Ms from one blow to the next. */
    attackSpeed = 0;

    returnToPool(): void {
        this.clear();
    }

    override clear(): void {
        Object.assign(this, BLANK, { arpgBuffList: {}, foreverBuffer: [] });
    }

    disposePermanent(): void {}

    dispose(): void {
        PlayerObject.pool.push(this);
    }
}

const BLANK: Readonly<PlayerObject> = new PlayerObject();
