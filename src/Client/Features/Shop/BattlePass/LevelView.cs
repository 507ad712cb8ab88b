/*
 * Shows the level on a medal beside a gauge of the Exp towards the next level.
 * InitializeBattlePassGauge stores the level table and draws a state at once;
 * UpdateBattlePassLevelGauge animates from the last target to a new one. Both end in
 * SetBattlePassGauge, which writes the exact final state.
 */
using System.Numerics;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.BattlePass;

public sealed class LevelView : ExpGaugeView
{
    readonly Label _battlePassLevelText = Ui.Text(Type.Great);
    readonly Sticker _medal = new("pass medal", static (c, r) =>
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Down(r, Palette.Gold, Palette.GoldDeep), 6, 4)
    );
    IReadOnlyList<BattlePassLevelMaster> _levelMasters = [];

    /// <summary>The gauge's value, or its target while it is moving.</summary>
    (int Level, int Exp) _current;

    public LevelView()
    {
        _medal.Put(Ui.Text(Type.OnPicture, "Lv").Spot(12, 8, 96, 32), _battlePassLevelText.Spot(12, 36, 96, 66));
        var progress = Ui.Column(Ui.Field("次のレベルまで", _progressText), _gauge.FillAcross().High(24)).Gap(10);
        Ui.Row(_medal.Wide(120).High(120), ExpIcon.Wide(76).High(76), progress.Grow()).Gap(20).Object.Add(this);
    }

    public ItemIconPresenter ExpIcon { get; } = new();

    public void InitializeBattlePassGauge(int level, int exp, IReadOnlyList<BattlePassLevelMaster> levelMasters)
    {
        (_levelMasters, _current) = (levelMasters, (level, exp));
        // Needs _levelMasters, which decides both the top level and the Exp needed.
        SetBattlePassGauge(level, exp);
    }

    /// <summary>Fills each gained level, then the last one from zero. The gauge ends at its target even if this is cancelled.</summary>
    public async Task UpdateBattlePassLevelGauge(int toLevel, int nowExp)
    {
        var from = _current;
        // Set before the animation, so that a later call starts from this target even if this run
        // is cut short.
        _current = (toLevel, nowExp);
        await Climb(from.Level, from.Exp, toLevel, nowExp, SetCancelToken()).OrCancelled();
        // A newer call may have changed the target during the wait; drawing this one would then
        // overwrite it.
        if (IsGone || _current != (toLevel, nowExp))
            return;
        // A cancelled run can leave the medal enlarged.
        _medal.Place.LocalScale = Vector3.One;
        SetBattlePassGauge(toLevel, nowExp);
    }

    /// <summary>
    /// From level 4 to 6, this fills level 4 from its present Exp, shows 5, fills 5 from zero,
    /// shows 6, and then runs up to nowExp. Only the first level starts with exp, since the loop
    /// resets it to 0.
    /// </summary>
    async Task Climb(int level, int exp, int toLevel, int nowExp, CancellationToken token)
    {
        for (; level < toLevel; level++, exp = 0)
        {
            await RunGauge(Share(level, exp), 1, Ease.OutCubic, token);
            this.PlaySound("levelup").Forget();
            await Play(_medal.ScaleTo(1.3f, .12f).Ease(Ease.OutCubic), token);
            _battlePassLevelText.Text = NameOf(level + 1);
            await Play(_medal.ScaleTo(1, .2f).Ease(Ease.OutQuad), token);
        }
        // The top level has no next one, so the gauge stays full.
        if (!IsTop(toLevel))
            await RunGauge(0, Share(toLevel, nowExp), Ease.OutQuad, token);
    }

    void SetBattlePassGauge(int level, int exp)
    {
        _battlePassLevelText.Text = NameOf(level);
        if (IsTop(level))
            (_progressText.Text, _gauge.Value) = ("- / -", 1);
        else
            ShowProgress(exp, NeedOf(level));
    }

    /// <summary>
    /// True from the highest level in the table upwards, and also while the table is empty.
    /// </summary>
    bool IsTop(int level) => _levelMasters.All(row => row.Level <= level);

    string NameOf(int level) => IsTop(level) ? "MAX" : $"{level}";

    /// <summary>
    /// The Exp in a level's own row is what leads to the next level; 0 if there is no such row.
    /// </summary>
    int NeedOf(int level) => _levelMasters.FirstOrDefault(row => row.Level == level)?.Exp ?? 0;

    /// <summary>
    /// 30 of 120 Exp gives 0.25. The minimum of 1 prevents a division by zero for levels without a
    /// row.
    /// </summary>
    float Share(int level, int exp) => (float)exp / Math.Max(1, NeedOf(level));
}
