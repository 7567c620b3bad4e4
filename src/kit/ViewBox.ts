import { Container } from '#platform/display';
import { Control } from './Control';

/** Holds display objects that are no controls, such as a figure or an effect, at their own places. */
export class ViewBox extends Control {
    constructor(...content: Container[]) {
        super(new Container({ eventMode: 'none' }));
        if (content.length) this.view.addChild(...content);
    }
}
