import { Component } from '#kit/skins/Component';
import { skinned } from '#kit/skins/skinned';

/** The landscapes, by the hour that they show. */
export type Hour = 'dawn' | 'sunset' | 'war' | 'night' | 'jade' | 'violet';

/** The size of its name, where it begins, and the room that it leaves: with a figure, and without one. */
const [SIZE, LEFT, BESIDE, EDGE] = [50, 32, 230, 16];

/** The face of a page: its name in brush letters before a landscape, and a figure or treasure in the light. */
export class PageFace extends skinned(Component, 'PageFaceSkin') {
    private shown = { named: true, title: '', figure: 'art_gift', hour: 'sunset', ground: '' };

    override createChildren(): void {
        super.createChildren();
        this.draw();
    }

    /** False where the page has a picture of its own name. */
    get named(): boolean {
        return this.shown.named;
    }

    set named(named: boolean) {
        this.change({ named });
    }

    get title(): string {
        return this.shown.title;
    }

    set title(title: string) {
        this.change({ title });
    }

    /** A picture "art_…" or "fig_…"; '' for none. */
    get figure(): string {
        return this.shown.figure;
    }

    set figure(figure: string) {
        this.change({ figure });
    }

    /** Which landscape: dawn, sunset, war, night, jade or violet. */
    get hour(): string {
        return this.shown.hour;
    }

    set hour(hour: string) {
        this.change({ hour });
    }

    /** A picture in place of the landscape. */
    get ground(): string {
        return this.shown.ground;
    }

    set ground(ground: string) {
        this.change({ ground });
    }

    /** Long names leave room for the figure. */
    override arrange(width: number, height: number): void {
        super.arrange(width, height);
        this.fitTitle();
    }

    private fitTitle(): void {
        const beside = this.shown.figure ? Math.min(BESIDE, this.width / 3) : EDGE;
        const room = this.width - LEFT - beside;
        if (this.isCreated && room > 0) this.txt_title.fit(room, SIZE);
    }

    private change(news: Partial<typeof this.shown>): void {
        Object.assign(this.shown, news);
        if (this.isCreated) this.draw();
    }

    private draw(): void {
        const { named, title, figure, hour, ground } = this.shown;
        this.txt_title.text = named ? title : '';
        this.fitTitle();
        this.img_ground.source = ground || `resource/assets/jpg/heads/${hour}.jpg`;
        const isTreasure = figure.startsWith('art_');
        this.img_treasure.source = isTreasure ? figure : '';
        this.img_figure.source = isTreasure ? '' : figure;
        this.img_light.visible = figure !== '';
    }
}
