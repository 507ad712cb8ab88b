/*
 * Provides two gallery samples: the kit's buttons laid out in a panel, and a dialog on a backdrop.
 * Samples.Gather finds this class by reflection, creates it and calls AddSamples, which registers
 * the two builder methods without running them.
 */
using Mirel.Engine;
using Tarvo.Art;

namespace Tarvo.Kit;

sealed class KitSamples : ISampleSource
{
    /// <summary>
    /// Names share one list with the other sources, and Samples.Add throws if one is already taken.
    /// </summary>
    public void AddSamples()
    {
        Samples.Add("kit-buttons", Buttons);
        Samples.Add("kit-dialog", Dialog);
    }

    static SceneObject Buttons()
    {
        // Built ahead of the layout because disabling it takes a statement of its own.
        var locked = Ui.Primary("じゅんび中");
        locked.Interactable = false;
        // Large buttons step 283 across (250 wide plus a gap of 33) and 140 down. In the last row,
        // the icon buttons start at 356 so that their middle, 356 + 34 = 390, matches that of the
        // 84-high button at 348.
        return Ui.Layer(
            "Buttons",
            Ui.Desk(),
            Ui.Panel(
                    "ボタン",
                    Ui.Primary("はじめる").Spot(48, 68, 250, 84),
                    Ui.Secondary("パーティ").Spot(331, 68, 250, 84),
                    Ui.Quiet("とじる").Spot(614, 68, 250, 84),
                    Ui.Gold("10回 ひく").Spot(48, 208, 250, 84),
                    Ui.Danger("けす").Spot(331, 208, 250, 84),
                    locked.Spot(614, 208, 250, 84),
                    Ui.Secondary("とても長いラベルが入る").Spot(48, 348, 250, 84),
                    Ui.Secondary("編集").Spot(331, 360, 170, 64),
                    Ui.IconButton(Sign.Back).Spot(532, 356, 68, 68),
                    Ui.IconButton(Sign.Bell, Act.Quiet).Spot(620, 356, 68, 68),
                    Ui.IconButton(Sign.Gift, Act.Gold).Spot(708, 356, 68, 68),
                    Ui.IconButton(Sign.Close, Act.Danger).Spot(796, 356, 68, 68)
                )
                .Spot(32, 76, 912, 500),
            Ui.Primary("クエスト", Sign.Flag, 58).Spot(1488, 752, 400, 156),
            Ui.Gold("1,500", price: Good.Gem).Spot(1100, 752, 296, 68)
        );
    }

    static SceneObject Dialog() =>
        Ui.Layer(
            "Dialog",
            Ui.Backdrop(Land.Meadow, 5),
            Ui.Dialog(
                "スタミナ回復",
                960,
                568,
                Ui.Item(Good.Berry, 150),
                Ui.Text(Type.Question, "大きな木の実を 1こ 使って、\nスタミナを 50 回復しますか？"),
                Ui.Buttons(Ui.Quiet("やめる"), Ui.Primary("回復する"))
            )
        );
}
