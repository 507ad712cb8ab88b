using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A star for each mission of a quest, lit if the mission is done, and a mark once all are.</summary>
public sealed class MissionStarsView : BaseView
{
    readonly HorizontalGroup _row = Ui.Row().Gap(0).Aligned(LayoutAlign.MiddleLeft);
    bool[] _shown = [];

    public MissionStarsView() => this.Put(_row.Placed(static p => p.Stretch()));

    public void Show(bool[] done)
    {
        if (done.SequenceEqual(_shown))
            return;
        _shown = done;
        _row.Object.DestroyAllChildren();
        foreach (var isDone in done)
            _row.Put(Ui.Stars(isDone ? 1 : 0, 1, 36));
        if (done.Length > 0 && !done.Contains(false))
            _row.Put(Ui.Glyph(Sign.Check, 32, Palette.MintDeep));
    }
}
