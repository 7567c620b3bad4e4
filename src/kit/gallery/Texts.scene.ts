import { BitmapLabel } from '../BitmapLabel';
import { Label } from '../Label';
import { ScrollingLabel } from '../ScrollingLabel';
import { TextInput } from '../TextInput';
import { scene } from './scene';
import { make, specimens } from './specimens';

const POEM = '滚滚长江东逝水，浪花淘尽英雄。是非成败转头空，青山依旧在，几度夕阳红。';

export default scene({
    name: 'Texts',
    states: {
        sizes: specimens(() =>
            Object.fromEntries(
                [12, 14, 16, 18, 20, 24, 30, 40].flatMap(size => [
                    [`${size}`, make(new Label('青龙偃月刀 +12'), { size })],
                    [`${size}, stroke`, make(new Label('青龙偃月刀 +12'), { size, stroke: 2, color: 0xe8bc62 })],
                ]),
            ),
        ),
        lines: specimens(() => ({
            left: make(new Label(POEM), { width: 260 }),
            centre: make(new Label(POEM), { width: 260, align: 'center' }),
            right: make(new Label(POEM), { width: 260, align: 'right', lineSpacing: 12 }),
            'as small as needed': make(new Label(POEM.slice(0, 16)), { width: 200, autoShrink: true }),
            'moves through its box': make(new ScrollingLabel(POEM), { width: 260 }),
            runs: make(new Label(), {
                width: 260,
                runs: [
                    { text: '恭喜 ' },
                    { text: '关云长', color: 0x6cb8ff, link: 'role' },
                    { text: ' 获得 ' },
                    { text: '赤兔马', color: 0xff9a3c, size: 26 },
                    { text: '，威震华夏！' },
                ],
            }),
        })),
        input: specimens(() => ({
            empty: make(new TextInput(), { width: 240, prompt: '请输入名字' }),
            filled: make(new TextInput(), { width: 240, text: '诸葛孔明' }),
            'several lines': make(new TextInput(), { width: 240, height: 100, multiline: true, text: POEM }),
        })),
        painted: specimens(() => ({
            plate_fnt: new BitmapLabel('plate_fnt', '12345'),
            tipslevel_1_fnt: new BitmapLabel('tipslevel_1_fnt', '67890'),
        })),
    },
});
