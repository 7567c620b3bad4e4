import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TianmoModel } from '#net/messages/groups/TianmoModel';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { eventClock } from './eventClock';
import { type Demon, H5TianMoRender } from './H5TianMoRender';

const EVENT = 16;
/** The leader comes so many minutes after the beginning. */
const LATER = 10;
/** Settings: the demons of the map, and their leader. */
const [DEMONS, LEADER] = [43034, 43058];

/** Follows the invasion of the demons. */
export class H5TianMoCtrl extends skinned(UIBase, 'H5TianMoCtrlSkin') {
    private stopLeader = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = H5TianMoRender;
        const link = (text: string) => [{ text: Lang.get(text), color: getCol(TextStyle.good), underline: true }];
        this.txt_go.runs = link('前往击杀');
        this.txt_look.runs = link('查看详情');
        this.addAutoEventListener(() => {
            const [, x = 0, y = 0] = readNumbers(globalText(LEADER));
            gd.map.gotoStagePoint(x, y, gd.map.curMapId);
        }, this.txt_go);
        this.addAutoEventListener(() => {
            this.grp_render.visible = !this.grp_render.visible;
        }, this.txt_look);
        this.addAutoEventListener(() => {
            TianmoModel.ins().send1();
            uim.show(UIType.TianMoTaskDialog);
        }, this.btn_task);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.tianmo);
        this.grp_render.visible = false;
        eventClock(this, this.txt_time, EVENT);
        this.awaitLeader();
        this.showDemons();
        this.showHint();
    }

    override update(id: number): void {
        if (id === Notif.demonHpChanged) this.redraw(this.showDemons);
        else if (id === Notif.demonTasksChanged) this.redraw(this.showHint);
    }

    private showHint(): void {
        this.updateHint(this.btn_task, gd.tianmo.getTianMoRedHint());
    }

    private awaitLeader(): void {
        const start = cm.dailyActivityTime[EVENT]?.startTime ?? 0;
        const comes = gd.serv.curZeroTime / 1000 + (start + LATER) * 60;
        if (comes <= DateUtil.serverNow() / 1000) this.sayLeader('已刷新', TextStyle.good);
        else
            this.stopLeader = clockLine(this, this.txt_boos, comes, {
                before: '天魔首领：',
                style: TextStyle.bad,
                after: '',
                ended: () => this.sayLeader('已刷新', TextStyle.good),
            });
    }

    private sayLeader(state: string, style: number): void {
        this.txt_boos.runs = [{ text: Lang.get('天魔首领：') }, { text: Lang.get(state), color: getCol(style) }];
    }

    private showDemons(): void {
        const entries = globalText(DEMONS).split('&').filter(Boolean).map(readNumbers);
        const info = gd.tianmo.bossHpInfo;
        const isHere = info?.mapCfgId === gd.map.curMapId;
        const times = new Map((isHere ? info.monsterTimeList : []).map(text => readNumbers(text) as [number, number]));
        // several demons may be of one kind
        const alive = (isHere ? info.hpList : []).flatMap(entry => (entry && entry.value > 0 ? entry : []));
        const health = new Map(alive.map(({ key, value }) => [key, value]));
        const demons = entries.map(([id = 0, reliveTime = 0, toX = 0, toY = 0]): Demon => {
            const name = cm.getMonsterConfig(id)?.name ?? '';
            return { name, reliveTime, toX, toY, num: health.get(id) ?? 0, dieTime: times.get(id) ?? 0 };
        });
        this.list_render.items = isHere ? demons : [];
        const [leader = 0] = readNumbers(globalText(LEADER));
        if (times.get(leader) === 0) {
            this.stopLeader();
            this.sayLeader('已击杀', TextStyle.bad);
        }
        const count = alive.filter(({ key }) => entries.some(([id]) => id === key)).length;
        this.txt_count.runs = [
            { text: Lang.get('地图剩余天魔：') },
            { text: `${count}/${entries.length}`, color: getCol(TextStyle.good) },
        ];
    }
}
