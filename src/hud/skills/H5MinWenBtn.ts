import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { RadioButton } from '#kit/RadioButton';

const picture = (place: Partial<Image>): Image => Object.assign(new Image(), { touchEnabled: false, ...place });

/** One of the inscriptions: its sign, its name and its level. */
export class H5MinWenBtn extends RadioButton {
    readonly hintImg = picture({ source: 'red_dot', right: 4, top: 4, visible: false });
    readonly txt_lv = Object.assign(new Label(), { style: 'number', x: 104, y: 62 });
    private readonly plate = picture({ x: 16, verticalCenter: 0 });
    private readonly sign = picture({ x: 22, verticalCenter: 0 });
    private readonly title = picture({ x: 102, y: 26 });

    constructor() {
        super('', 'row');
        Object.assign(this, { width: 214, height: 112, onSource: 'row_on' });
        for (const part of [this.plate, this.sign, this.title, this.txt_lv, this.hintImg]) this.addChild(part);
    }

    /** Which inscription it stands for; its pictures bear that number. */
    get type(): number {
        return Number(this.value);
    }

    set type(type: number) {
        this.value = type;
        this.name = String(type);
        this.plate.source = `mw_icon_${type}_${type}`;
        this.sign.source = `mw_icon_${type}`;
        this.title.source = `mw_name_${type}`;
    }
}
