import { readFileSync } from 'node:fs';

const SAMPLE = 'src/ui/templates/samples/UpgradePageSkin.xml';
const COMMENT = /^<!--.*-->\n/;

/** Whether a window belongs to what makes gear and its wearer stronger. */
export const isGrowth = (folder: string): boolean => /^growth\/\w+$/.test(folder);

/** The files of a page that raises something: its class and the sample's skin; what it raises is left to write. */
export const growthPageFiles = (name: string, skin: string, scene: string): Record<string, string> => ({
    [`${name}.ts`]: classText(name, skin),
    [`${skin}.xml`]: readFileSync(SAMPLE, 'utf8').replace(COMMENT, ''),
    [`${name}.scene.ts`]: scene,
});

const classText = (name: string, skin: string): string => `\
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';

const SCALE = 1.44;

export class ${name} extends skinned(UIBase, '${skin}') {
    private figure: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        this.addAutoEventListener(this.upgrade, this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.figure?.init(gd.player, SCALE);
        this.showLevel();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.showCost);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showLevel(): void {
        this.cur_attr.runs = Html.toEle(attributesIn('', NOW));
        this.next_attr.runs = Html.toEle(attributesIn('', NEXT));
        this.showCost();
    }

    private showCost(): void {
        this.addCost(this.gp_cost, '');
    }

    private upgrade(): void {}
}
`;
