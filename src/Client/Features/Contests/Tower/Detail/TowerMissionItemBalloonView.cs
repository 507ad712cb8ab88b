/*
 * Lays out caption, floor number and reward holder over a drawn balloon once, after which callers
 * change only the text, the active flag and the holder's children.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Shared;

namespace Tarvo.View;

/// <summary>A balloon next to the floor rewards button, with the next reward and its floor.</summary>
public sealed class TowerMissionItemBalloonView : BaseView
{
    readonly Label _nextRewardLevel = Ui.Text(Type.GreatNumber with { Size = 48 });
    readonly SceneObject _rewardItemsParent = new("Reward");

    public TowerMissionItemBalloonView()
    {
        _rewardItemsParent.Place.Sized(104, 104);
        // The 104-unit holder is drawn at about 88 units, which leaves room inside the balloon's
        // height of 112.
        _rewardItemsParent.Place.LocalScale = new(.85f, .85f, 1);
        var row = Ui.Row(Ui.Text(Type.Small, "次の報酬"), _nextRewardLevel, _rewardItemsParent).Gap(24).Padded(24, 0);
        this.Put(new Sticker("tower balloon", Draw).Placed(static p => p.Stretch()), row.Placed(static p => p.Stretch())).Sized(508, 112);
    }

    public void SetBalloonActiveFlag(bool flag) => Object.Active = flag;

    public void SetNextRewardLevel(int level) => _nextRewardLevel.Text = $"{level}階";

    public void ResetRewardItem() => _rewardItemsParent.DestroyAllChildren();

    /// <summary>
    /// Adds an icon to whatever the holder has, so ResetRewardItem must run first or icons pile up.
    /// </summary>
    public QuestDetailRewardIconPresenter CreateRewardIcon() =>
        ObjectTemplate.Of<QuestDetailRewardIconPresenter>().Copy<QuestDetailRewardIconPresenter>(_rewardItemsParent);

    /// <summary>
    /// The triangle's tip lies 18 units beyond the right edge at mid-height.
    /// </summary>
    static void Draw(SKCanvas c, SKRect r) =>
        c.Sticker(
            Shape.Round(r, 26).Plus(Shape.Svg("M-4-16L18 0L-4 16Z").At(r.Right, r.MidY)),
            Ink.Down(r, Palette.Paper, Palette.Gold.Light(.55f)),
            5,
            3
        );
}
