import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { ActivityPage } from '../../ActivityPage';
import { enterHunt } from '../enterHunt';

const A_SECOND = 1000;
/** Luck that hunts need: "activity#number&…". */
const TARGETS = 42862;

interface Parts {
    txt_time: Label;
    btn_qw: Button;
}

/** A hunt that takes place on a map. The page asks each second how far everybody is. */
export abstract class MapHuntPage extends needs<Parts>()(ActivityPage) {
    /** The counts that were drawn last. */
    private drawn = '';

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_qw);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao);
        this.showTimeLeft(this.txt_time, { prefix: '' });
        this.drawn = '';
        const ask = (): void => HuntModel.ins().send13(this.actMsg.id);
        ask();
        this.every(A_SECOND, ask);
        this.showForTreasures();
    }

    override update(id: number): void {
        const { told } = this;
        if (id !== Notif.mapHuntCountsChanged || !told) return;
        const counts = `${told.summaryCount} ${told.todayCount}`;
        if (counts !== this.drawn) this.redraw(this.showForTreasures);
        this.drawn = counts;
    }

    /** Draws the prizes and how far the hunt is. */
    protected abstract showForTreasures(): void;

    protected get prizes(): Row<'xunbaoAct'>[] {
        return Object.values(cm.xunbaoAct[this.actMsg.id] ?? {}).sort((a, b) => a.index - b.index);
    }

    /** Hunts of everybody. */
    protected get summary(): number {
        return this.told?.summaryCount ?? 0;
    }

    /** What the server has counted; `null`: it has only told of another hunt. */
    private get told(): typeof gd.xunbao.Xunbao8888Info {
        const { Xunbao8888Info: info } = gd.xunbao;
        return info?.activityId === this.actMsg.id ? info : null;
    }

    /** `undefined`: the activity has none. */
    protected get target(): number | undefined {
        const targets = globalText(TARGETS).split('&').map(readNumbers);
        return targets.find(([activity]) => activity === this.actMsg.id)?.[1];
    }

    /** The way names the activity that is hunted in, if that is another one. */
    private go(): void {
        const [first = 0, place] = readNumbers(String(this.actMsg.link));
        enterHunt((place && cm.activitys[first]) || this.actMsg, place ?? 0);
    }
}
