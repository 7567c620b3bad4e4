import { Button } from '../Button';
import { CheckBox } from '../CheckBox';
import { RadioButton } from '../RadioButton';
import { RadioGroup } from '../RadioGroup';
import { ToggleButton } from '../ToggleButton';
import { scene } from './scene';
import { make, specimens } from './specimens';

const SOURCES = ['btn_red', 'btn_jade', 'btn_bronze', 'btn_red_s', 'btn_jade_s', 'btn_red_l', 'btn_close', 'btn_add'];
const button = (source: string): Button => new Button(source, /close|add/.test(source) ? '' : '确定');

function withSign(): Button {
    const button = new Button('hud_button');
    button.icon.source = 'lingfu';
    return button;
}

export default scene({
    name: 'Buttons',
    states: {
        up: specimens(() => Object.fromEntries(SOURCES.map(source => [source, button(source)]))),
        down: specimens(() =>
            Object.fromEntries(SOURCES.map(source => [source, make(button(source), { state: 'down' })])),
        ),
        off: specimens(() =>
            Object.fromEntries(SOURCES.map(source => [source, make(button(source), { enabled: false })])),
        ),
        texts: specimens(() => ({
            short: new Button('btn_red', '领'),
            'too long: smaller': new Button('btn_red', '一键领取全部奖励'),
            wide: make(new Button('btn_red', '一键领取全部奖励'), { width: 240 }),
            'with a sign': withSign(),
        })),
        choices: specimens(() => {
            const group = new RadioGroup();
            const radio = (label: string, value: number, source = ''): RadioButton =>
                make(new RadioButton(label, source), { group, value });
            const controls = {
                'check box': new CheckBox('显示全部'),
                ticked: make(new CheckBox('显示全部'), { selected: true }),
                'ticked, off': make(new CheckBox('显示全部'), { selected: true, enabled: false }),
                radio: radio('兵器', 1),
                'radio, chosen': radio('铠甲', 2),
                tab: make(new RadioButton('属性', 'tab_off'), { value: 1 }),
                'tab, chosen': make(new RadioButton('装备', 'tab_off'), { value: 2, selected: true }),
                toggle: make(new ToggleButton('btn_bronze', '自动'), { onSource: 'btn_red' }),
            };
            group.selectedValue = 2;
            return controls;
        }),
    },
});
