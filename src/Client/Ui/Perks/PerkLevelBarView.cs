using System.Numerics;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>
/// A unit's perk level with its cap, and the progress to the next one. It shows the current state, a preview, or the change from an earlier
/// state to the current one. It is a column, as wide as its place in a group.
/// </summary>
public sealed class PerkLevelBarView : BaseView
{
    const float PopScale = 1.05f;
    const float PopSeconds = .2f;

    static readonly TextStyle _max = Type.Tag with { Size = 20, Plate = Palette.GoldDeep };

    /// <summary>The opacity of the bar at the cap, where it is always empty.</summary>
    const float CappedBar = .3f;

    readonly Label _perkLevelText = Ui.Text(Type.Title with { Color = Palette.Plum });
    readonly Label _perkMaxLevelText = Ui.Text(Type.Note);
    readonly Label _currentExpText = Ui.Text(Type.Note, align: TextAlign.MiddleRight);
    readonly Label _getExpText = Ui.Text(Type.Small with { Color = Palette.MintDeep }, align: TextAlign.MiddleRight);
    readonly Label _maxLevelRoot = Ui.Text(_max);
    readonly Gauge _perkExpBar = Ui.Gauge();
    readonly bool _hideNextExp;

    UnitDTO _nowUnitData = new();
    UnitDTO? _prevUnitData;
    int _maxLevel;
    IReadOnlyList<PerkLevelMaster> _levelStatusMasters = [];
    bool _isPerkRankMaxLevel;
    int _oldLevel;
    int _oldExp;
    int _rewardExp;

    /// <param name="hideNextExp">
    /// Whether to hide how many points the next level needs. The mark of the cap then takes the place of the bar.
    /// </param>
    public PerkLevelBarView(bool hideNextExp = false)
    {
        _hideNextExp = hideNextExp;
        this.With(new VerticalGroup { Spacing = 6, Align = LayoutAlign.MiddleCenter })
            .Put(
                Ui.Row(Ui.Text(Type.Note, "Lv."), _perkLevelText, Ui.Text(Type.Note, "/"), _perkMaxLevelText, Ui.Spacer(), _getExpText)
                    .Gap(4)
                    .High(40)
                    .FillAcross(),
                _perkExpBar.FillAcross()
            );
        if (hideNextExp)
            _perkExpBar.Put(_maxLevelRoot.Placed(static p => p.Stretch(0, -8, 0, -8)));
        else
            this.Put(Ui.Row(_maxLevelRoot, Ui.Spacer(), _currentExpText).Gap(4).High(28).FillAcross());
    }

    public float ExpBarAnimationDuration { get; set; } = .25f;

    /// <summary>How full the bar is, from 0 to 1.</summary>
    public float Fill => _perkExpBar.Value;

    bool HasGain => _prevUnitData is not null && _rewardExp > 0;

    /// <param name="prev">If given, the bar shows this earlier state until <see cref="StartAnimation"/>.</param>
    public void Initialize(UnitDTO now, int maxLevel, IReadOnlyList<PerkLevelMaster> masters, UnitDTO? prev = null)
    {
        (_nowUnitData, _maxLevel, _levelStatusMasters, _prevUnitData) = (now, maxLevel, masters, prev);
        _currentExpText.Object.Active = !_hideNextExp;
        _getExpText.Object.Active = prev is not null;
        _isPerkRankMaxLevel = now.PerkLevel >= maxLevel;
        if (prev is null)
            ShowCurrentLevel();
        else
            LevelUpAction(prev);
    }

    /// <summary>Shows a state that the unit doesn't have yet.</summary>
    public void UpdateCurrentLevel(int nowLevel, int nowExp)
    {
        _isPerkRankMaxLevel = nowLevel >= _maxLevel;
        ShowLevel(nowLevel, _isPerkRankMaxLevel);
        _perkExpBar.Value = CalcExpBarScaleX(nowLevel, nowExp, isNoAnim: true);
    }

    /// <summary>Fills the bar once for each level gained. If it is cancelled, the bar stays where it is, and nothing is thrown.</summary>
    public Task StartAnimation(CancellationToken token) => HasGain ? Animate(token).OrCancelled() : Task.CompletedTask;

    /// <summary>Shows the end at once. The caller cancels a running animation.</summary>
    public void SkipAnimation()
    {
        if (!HasGain)
            return;
        _perkLevelText.Place.LocalScale = Vector3.One;
        ShowNow();
    }

    void ShowCurrentLevel()
    {
        _rewardExp = 0;
        _getExpText.Text = "+0";
        ShowNow();
    }

    void ShowNow()
    {
        ShowLevel(_nowUnitData.PerkLevel, _isPerkRankMaxLevel);
        _perkExpBar.Value = CalcExpBarScaleX(_nowUnitData.PerkLevel, _nowUnitData.PerkPoint, isNoAnim: false);
    }

    void LevelUpAction(UnitDTO prev)
    {
        (_oldLevel, _oldExp) = (prev.PerkLevel, prev.PerkPoint);
        var gainedLevels = Math.Max(0, _nowUnitData.PerkLevel - _oldLevel);
        _rewardExp = Enumerable.Range(_oldLevel, gainedLevels).Sum(RequiredPoint) + _nowUnitData.PerkPoint - _oldExp;
        _getExpText.Text = $"+{_rewardExp}";
        ShowLevel(_oldLevel, _isPerkRankMaxLevel && gainedLevels == 0);
        _perkExpBar.Value = CalcExpBarScaleX(_oldLevel, _oldExp, isNoAnim: false);
    }

    async Task Animate(CancellationToken token)
    {
        var (nowLevel, nowExp) = (_nowUnitData.PerkLevel, _nowUnitData.PerkPoint);
        for (var level = _oldLevel; level < nowLevel; level++)
        {
            ExpAnim(level, nowLevel, token);
            await _perkExpBar.RunTo(1, ExpBarAnimationDuration).ToTask(token);
            ShowLevel(level + 1, isCapped: false);
            await _perkLevelText.ScaleTo(PopScale, PopSeconds).ToTask(token);
            await _perkLevelText.ScaleTo(1, PopSeconds).ToTask(token);
            _perkExpBar.Value = 0;
        }
        ShowCap(_isPerkRankMaxLevel);
        ExpAnim(nowLevel, nowLevel, token);
        if (CalcExpBarScaleX(nowLevel, nowExp, isNoAnim: false) is > 0 and var end)
            await _perkExpBar.RunTo(end, ExpBarAnimationDuration).ToTask(token);
    }

    /// <summary>Counts the missing points of one level down while the bar runs.</summary>
    void ExpAnim(int level, int newLevel, CancellationToken token)
    {
        if (level >= _maxLevel)
        {
            ShowMissing(0);
            return;
        }
        var required = RequiredPoint(level);
        var from = level == _oldLevel && required - _oldExp >= 1 ? required - _oldExp : required;
        var to = level == newLevel ? required - _nowUnitData.PerkPoint : 0;
        Tweens.To(() => from, ShowMissing, to, ExpBarAnimationDuration).With(this).ToTask(token).Forget();
    }

    /// <summary>Writes the missing points, and returns how full the bar is.</summary>
    float CalcExpBarScaleX(int level, int exp, bool isNoAnim)
    {
        var required = RequiredPoint(level);
        var isCapped = required <= 0 || ((isNoAnim || level == _nowUnitData.PerkLevel) && _isPerkRankMaxLevel);
        ShowMissing(isCapped ? 0 : required - exp);
        return isCapped ? 0 : Math.Min(1, (float)exp / required);
    }

    int RequiredPoint(int level) => _levelStatusMasters.FirstOrDefault(row => row.Level == level)?.RequiredPoint ?? 0;

    void ShowMissing(int points) => _currentExpText.Text = $"あと{points}";

    void ShowLevel(int level, bool isCapped)
    {
        (_perkLevelText.Text, _perkMaxLevelText.Text) = ($"{level}", $"{_maxLevel}");
        ShowCap(isCapped);
    }

    /// <summary>Only the last cap is celebrated. A limit break can still raise the others, which most units have reached early.</summary>
    void ShowCap(bool isCapped)
    {
        var isLast = !_levelStatusMasters.Any(row => row.Level > _maxLevel);
        (_maxLevelRoot.Style, _maxLevelRoot.Text) =
            isLast ? (_max, "MAX")
            : _hideNextExp ? (Type.Note, "奥義覚醒で上限UP")
            : (Type.Note, "いまの上限");
        _maxLevelRoot.Object.Active = isCapped;
        _perkExpBar.Color = SKColors.White.Fade(
            !isCapped ? 1
            : _hideNextExp ? 0
            : CappedBar
        );
    }
}
