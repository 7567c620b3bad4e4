import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { js_gameVars } from '#core/settings';
import { getCol } from '#core/text/getCol';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { CrossModel } from '#net/messages/groups/CrossModel';
import { CrossyijiModel } from '#net/messages/groups/CrossyijiModel';
import { http } from '#platform/http';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';

type Server = NonNullable<In<84002>[number]>;

const HAS_STAMINA = 43014;
const RULES = 2662;
const [FEW, MANY] = [4, 8];
const OFF = 4001;
const NOBODY: Server = { sid: 0, mapId: 0, serverName: '' };

/** A server that reaches the rift, or a free place. */
export class KuafuHuashanlunjianRender extends skinned(
    ItemRenderer<Server>,
    'KuafuHuashanlunjianPanelSkin.list_server',
) {
    protected override dataChanged(): void {
        const { sid = 0, serverName = '' } = this.data ?? {};
        this.txt_name.text = sid ? serverName || `S.${sid}` : Lang.get('未连接到次元裂缝');
        this.txt_name.color = getCol(sid ? TextStyle.good : OFF);
    }
}

/** The rift that joins servers: which ones it joins, the stamina that it gives each day, and the way there. */
export class KuafuHuashanlunjianPanel extends skinned(UIBase, 'KuafuHuashanlunjianPanelSkin') {
    /** Without other servers the rift is open all the same. */
    private isConnected = false;
    /** Server id -> what the operator calls it: better than what the servers call each other. */
    private names: Readonly<Record<string, string>> = {};

    private get row() {
        return cm.kuafuzhanchang[Number(this.opd.data ?? 0)];
    }

    override myCreated(): void {
        super.myCreated();
        this.list_server.itemRenderer = KuafuHuashanlunjianRender;
        this.addHelp(this.btn_help, RULES);
        this.addAutoEventListener(() => CrossyijiModel.ins().send3(), this.btn_get);
        this.addAutoEventListener(() => this.row && travelFrom(this, this.row.deliverid), this.txt_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.kuafu);
        this.head_face.title = this.row?.namebtn ?? '';
        this.grp_tili.visible = Logic.checkCondition(globalText(HAS_STAMINA));
        this.showRift();
        CrossModel.ins().send1();
        this.asks(() => CrossyijiModel.ins().send4());
        this.askForNames();
    }

    override update(id: number): void {
        this.isConnected ||= id === Notif.crossServerListArrived;
        if (id === Notif.crossServerListArrived || id === Notif.crossStaminaChanged) this.redraw(this.showRift);
    }

    private showRift(): void {
        const { bossList, tiliState } = gd.kuafu;
        const servers = bossList.flatMap(server =>
            server ? { ...server, serverName: this.names[server.sid] ?? server.serverName } : [],
        );
        this.txt_go.enabled = this.isConnected || servers.length > 0;
        const places = servers.length > FEW ? MANY : FEW;
        const length = this.txt_go.enabled ? places : 0;
        this.list_server.items = Array.from({ length }, (_, at) => servers[at] ?? NOBODY);
        this.txt_go.label = Lang.get(this.txt_go.enabled ? '立即前往' : '暂未连接跨服');
        const isTaken = tiliState === 1;
        this.img_ylq.visible = isTaken;
        this.btn_get.visible = !isTaken;
        this.updateHint(this.btn_get, !isTaken);
        this.list_reward.items = BoxUtil.getItemOrBox(String(this.row?.itemid ?? ''));
        this.txt_tips.runs = Html.toEle(this.row?.tips ?? '');
    }

    private askForNames(): void {
        const { qufuList, qudao } = js_gameVars;
        if (!qufuList) return;
        const address = `${qufuList}servername/servername_${qudao}.json?v=${DateUtil.serverNow()}`;
        http.json<Record<string, string>>(address, names => {
            if (!names || !this.inView) return;
            this.names = names;
            this.redraw(this.showRift);
        });
    }
}
