import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

const SIZE = 18;

/** A reward, and how many times over it is paid. */
export class SummonBossRender extends BagEquipRender {
    private readonly badge = new Group();
    private readonly times = new Label();

    override createChildren(): void {
        super.createChildren();
        this.badge.touchEnabled = false;
        this.badge.addChild(new Image('bg_lfsy_1'));
        Object.assign(this.times, {
            size: SIZE,
            color: getCol(TextStyle.plain),
            horizontalCenter: 0,
            verticalCenter: 0,
        });
        this.badge.addChild(this.times);
        this.addChild(this.badge);
        this.showTimes();
    }

    protected override dataChanged(): void {
        super.dataChanged();
        this.showTimes();
    }

    private showTimes(): void {
        const times = Number(this.data?.param ?? 0);
        this.badge.visible = times > 0;
        this.times.text = Lang.get('{0}倍', times);
    }
}
