import { windowScene } from '#main/gallery';
import { BagFullTip } from './BagFullTip';

export default windowScene('BagFullTip', {
    shown: place => place.addChild(Object.assign(new BagFullTip(), { x: 500, y: 250 })).show(),
});
