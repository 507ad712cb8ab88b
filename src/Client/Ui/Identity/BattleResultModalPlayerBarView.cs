/*
 * Shows a rank with its experience bar and moves it from the state before a gain to the state
 * after it. Initialize has to come first: it works the old state out from the new one and the
 * reward, and shows it. StartAnimation then runs to the new state, while SkipAnimation jumps there
 * but doesn't stop a running animation, which is up to the caller's token. Show draws every step
 * from a level and the experience within that level.
 */
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>The player's rank and the progress to the next one, before and after a gain.</summary>
public sealed class BattleResultModalPlayerBarView : BaseView
{
    const float ExpBarAnimationDuration = .25f;

    readonly Label _playerRankText = Ui.Text(Type.Title with { Color = Palette.Plum, Size = 36 }, align: TextAlign.MiddleLeft);
    readonly Label _gainText = Ui.Text(Type.Title with { Color = Palette.MintDeep, Size = 34 }, align: TextAlign.MiddleRight);
    readonly Gauge _playerExpBar = new();
    readonly Label _getExpText = Ui.Text(Type.Note, align: TextAlign.MiddleRight);
    readonly Badge _maxLevelRoot = Ui.Badge("最高");
    IReadOnlyList<PlayerLevelStatusMaster> _levelStatusMasters = [];
    PlayerDTO _now = new();
    int _oldExp;
    int _oldLevel;

    public BattleResultModalPlayerBarView()
    {
        Place.Sized(700, 120);
        var rank = Ui.Text(Type.Heading, "ランク", TextAlign.MiddleLeft);
        this.Put(
            rank.Spot(0, 2, 100, 48),
            _playerRankText.Spot(108, 0, 140, 50),
            _maxLevelRoot.Spot(250, 4, 90, 42),
            _gainText.Spot(400, 0, 300, 50),
            _playerExpBar.Spot(2, 58, 696, 24),
            _getExpText.Spot(300, 88, 398, 32)
        );
        _maxLevelRoot.Hidden();
    }

    /// <summary>
    /// 0 without masters, and then Show treats any rank from 0 up as the highest.
    /// </summary>
    int MaxLevel => _levelStatusMasters.Select(static row => row.Level).DefaultIfEmpty(0).Max();

    /// <summary>
    /// At least 1, even for a level without a row, because Show divides by it.
    /// </summary>
    int Required(int level) => Math.Max(1, _levelStatusMasters.FirstOrDefault(row => row.Level == level)?.Exp ?? 1);

    public void Initialize(PlayerDTO now, PlayerDTO reward, IReadOnlyList<PlayerLevelStatusMaster> masters)
    {
        (_now, _levelStatusMasters) = (now, masters);
        _oldLevel = now.Level - reward.Level;
        _oldExp = now.Exp - reward.Exp;
        // Experience counts from 0 within each rank, so a negative result borrows from the ranks
        // below. Rank 5 with 30, after a gain of 2 ranks and 150, starts at -120; if rank 4 needs
        // 100 and rank 3 needs 80, it becomes -20 and then 60, in rank 3.
        for (var level = now.Level - 1; _oldExp < 0 && level > 0; level--)
            _oldExp += Required(level);
        _oldExp = Math.Max(0, _oldExp);
        _gainText.Text = reward.Exp > 0 ? $"+{reward.Exp:N0}" : "";
        Show(_oldLevel, _oldExp);
    }

    void Show(int level, int exp)
    {
        // The highest rank has no next one, so the bar stays empty and the text gives the
        // experience collected beyond it.
        var isMax = level >= MaxLevel;
        _playerRankText.Text = $"{level}";
        _maxLevelRoot.Object.Active = isMax;
        _getExpText.Text = isMax ? $"MAX+{exp}" : $"あと{Math.Max(0, Required(level) - exp)}";
        _playerExpBar.Value = isMax ? 0 : exp / (float)Required(level);
    }

    /// <summary>Fills the bar once for every rank gained.</summary>
    public async Task StartAnimation(CancellationToken token)
    {
        // Only the first run starts at the old experience; later ones start at 0. Without a new
        // rank the loop is skipped, and the last run goes straight from the old value to the new.
        for (var level = _oldLevel; level < _now.Level; level++)
        {
            await Run(level, level == _oldLevel ? _oldExp : 0, Required(level), token);
            Show(level + 1, 0);
            await _playerRankText.ScaleTo(1.05f, .2f).ToTask(token);
            await _playerRankText.ScaleTo(1, .2f).ToTask(token);
        }
        await Run(_now.Level, _now.Level == _oldLevel ? _oldExp : 0, _now.Exp, token);
    }

    /// <summary>
    /// Takes the same time whatever the distance.
    /// </summary>
    Task Run(int level, int from, int to, CancellationToken token)
    {
        var exp = from;
        return Tweens
            .To(
                () => exp,
                value =>
                {
                    exp = value;
                    Show(level, value);
                },
                to,
                ExpBarAnimationDuration
            )
            .With(this)
            .ToTask(token);
    }

    public void SkipAnimation()
    {
        // The animation may have been stopped while the rank was enlarged.
        _playerRankText.Place.LocalScale = System.Numerics.Vector3.One;
        Show(_now.Level, _now.Exp);
    }
}
