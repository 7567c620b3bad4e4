import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
import { careerPart } from '#ui/tips/careerPart';
import { travelFrom } from '#ui/travelFrom';
import { CampEquipPage } from './CampEquipPage';

/** Ways to the places of the camps. */
const WAY = { court: 20043, lakes: 20044 };
const COURT = 1;
const [LINK, REACHED] = [TextStyle.heading, TextStyle.good];

/** The equipment of the camps, and what its pieces bring together. */
export class LingEquip extends skinned(CampEquipPage, 'LingEquipSkin') {
    private readonly taps = new WornTaps(this);

    override myCreated(): void {
        super.myCreated();
        this.txt_go.runs = [{ text: Lang.get('立即前往'), underline: true, color: getCol(LINK) }];
        this.addAutoEventListener(() => go(this), this.txt_go);
    }

    override refr(): void {
        super.refr();
        ZhenyingModel.ins().send3();
        this.showAll();
    }

    override update(id: number): void {
        if (id === Notif.equipChanged || id === Notif.zhuxianEquipChanged) this.redraw(this.showAll);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    protected override tapped(piece: GridData, _index: number, { x, y }: { x: number; y: number }): void {
        this.taps.tap(piece, x, y, () => pickUpWorn(this, piece));
    }

    private showAll(): void {
        this.showPieces();
        const [now, next, worn, above] = gd.player.getLingEquipLv();
        const { career } = gd.player;
        const written = (text: string, style: number) => Html.toEle(Html.str(text, getCol(style)));
        this.txt_1.text = Lang.get('当前套装属性') + (now ? `（${now.name}${worn}/${now.param})` : '');
        this.att1.runs = now
            ? written(careerPart(now.desc, career), REACHED)
            : written(Lang.get('无'), TextStyle.plain);
        this.txt_2.text = Lang.get('下阶套装属性') + (next ? `（${next.name}${above}/${next.param})` : '');
        this.att2.runs = next
            ? written(careerPart(next.desc, career), REACHED)
            : written(Lang.get('已满级'), TextStyle.plain);
    }
}

function go(page: Control): void {
    const { chooseZhenYing: camp } = gd.zhenying;
    if (!camp) ncm.err(Lang.get('请先加入阵营！'));
    else travelFrom(page, camp === COURT ? WAY.court : WAY.lakes, true);
}
