using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>
/// Raises the unit's level: a tap by one, a long press faster and faster. The view only counts the levels of a press. The presenter applies
/// them in one step when the press ends.
/// </summary>
public sealed class LevelUpView : BaseView
{
    /// <summary>Seconds for each level of a long press. The last value repeats. A shorter press is a tap.</summary>
    static readonly float[] _speedUpTimes = [.5f, .3f, .24f, .18f, .12f, .08f, .05f];

    readonly Label _currentLevel = Ui.Text(Type.Title with { Color = Palette.Plum });
    readonly Label _maxLevel = Ui.Text(Type.Caption);
    readonly Label _currentItemQuantity = Ui.Text(Type.Small);
    readonly Label _requiredItemAmount = Ui.Text(Type.Caption);
    readonly CustomButton _levelUpButton = Ui.Gold("レベルアップ", size: 30);
    readonly Sticker _rankHint = UnlockHint.Saying("ランクアップで解放");
    readonly CustomEventTrigger _levelUpEventTrigger = new();
    readonly ParticleSystem _particles = Sparkles.Burst(Sign.Star, 14, 360);
    readonly Signal<bool> _limit = new();
    readonly Signal<int> _levelUp = new();

    UnitDTO? _currentUnit;
    int _levelLimit = 1,
        _reinforcedLevel,
        _itemQuantity,
        _currentRequiredItemCount,
        _totalRequiredItemCount,
        _timeIndex;
    float _elapsedTime;
    bool _isLimit,
        _isOn,
        _isHold,
        _isTap;

    public LevelUpView()
    {
        _rankHint.Place.Pin(.5f, 0).At(0, -14).Sized(204, 30);
        _levelUpButton.With(_levelUpEventTrigger).Put(_rankHint.Floating().Hidden());
        var level = Ui.Row(Ui.Text(Type.Note, "レベル"), _currentLevel.Put(_particles), _maxLevel).Gap(8);
        var material = Ui.Row(ItemIcon.Wide(40).High(40), _currentItemQuantity, _requiredItemAmount).Gap(4);
        var counts = Ui.Column(level, material).Gap(0).Aligned(LayoutAlign.MiddleLeft);
        Ui.Row(counts.Wide(0).Grow(), _levelUpButton.Wide(208).High(88)).Gap(12).Padded(new Padding(0, 0, 8, 0)).FillAcross().With(this);
    }

    /// <summary>No unit can have a higher level than the player.</summary>
    public int PlayerLevel { get; set; }

    /// <summary>The material that levels cost.</summary>
    public ItemIconPresenter ItemIcon { get; } = new();

    /// <summary>Sent for a press that has no effect: true at the highest level, false for lack of material.</summary>
    public Observable<bool> LimitObservable => _limit;

    /// <summary>Sends the number of levels that a press has gained.</summary>
    public Observable<int> LevelUpObservable => _levelUp;

    public void Initialize(int playerLevel, UnitDTO? unit, int quantity)
    {
        PlayerLevel = playerLevel;
        UpdateContent(unit, quantity);
        _levelUpEventTrigger.WentDown.Subscribe(_ => OnDown()).AddTo(this);
        _levelUpEventTrigger.WentUp.Subscribe(_ => OnUp()).AddTo(this);
        _levelUpEventTrigger.PressEnded.Subscribe(_ => OnEnd()).AddTo(this);
        _levelUpEventTrigger.Entered.Subscribe(_ => _isHold = true).AddTo(this);
        _levelUpEventTrigger.Left.Subscribe(_ => _isHold = false).AddTo(this);
    }

    public void UpdateContent(UnitDTO? unit, int quantity)
    {
        if (unit is null)
            return;
        (_currentUnit, _reinforcedLevel, _itemQuantity) = (unit, unit.Level, quantity);
        var highest = unit.LevelStatusMasterDic.Keys.DefaultIfEmpty(1).Max();
        _levelLimit = Math.Min(highest, PlayerLevel);
        _rankHint.Object.Active = unit.Level >= _levelLimit && unit.Level < highest;
        _currentRequiredItemCount = CostOf(unit.Level);
        _totalRequiredItemCount = 0;
        _maxLevel.Text = $"/{_levelLimit}";
        ShowCounts();
        UpdateLimit();
        _levelUpButton.Disable = _isLimit;
        EndPress();
    }

    /// <summary>The last level has a cost in the master tables too, but no next level.</summary>
    int CostOf(int level) =>
        _currentUnit!.LevelStatusMasterDic.ContainsKey(level + 1)
        && _currentUnit.LevelStatusMasterDic.TryGetValue(level, out var status)
        && _currentUnit.LevelRequiredItemMasterDic.TryGetValue(status.Code, out var costs)
            ? costs.Values.FirstOrDefault()?.ItemAmount ?? 0
            : 0;

    void ShowCounts()
    {
        var rest = _itemQuantity - _totalRequiredItemCount;
        _currentLevel.Text = $"{_reinforcedLevel}";
        _currentItemQuantity.Text = Utility.QuantityTextFormatter(rest);
        // Only the player's actual amount turns red, not what would be left after this press.
        _currentItemQuantity.Color = _totalRequiredItemCount == 0 && rest < _currentRequiredItemCount ? Palette.CoralDeep : Palette.Plum;
        _requiredItemAmount.Text = _currentRequiredItemCount > 0 ? $"/{_currentRequiredItemCount:N0}" : "/---";
    }

    void UpdateLimit() => _isLimit = _reinforcedLevel >= _levelLimit || _itemQuantity < _totalRequiredItemCount + _currentRequiredItemCount;

    // --- the press

    void OnDown()
    {
        if (_currentUnit is null)
            return;
        if (_isLimit)
        {
            _limit.Send(_currentUnit.Level >= _levelLimit);
            return;
        }
        _isOn = _isTap = _isHold = true;
    }

    protected override void OnFrame()
    {
        if (!_isOn)
            return;
        var input = Stage.Current.Input;
        if (Enumerable.Range(0, 3).Count(input.IsButtonDown) > 1)
        {
            OnUp();
            OnEnd();
            return;
        }
        _isTap &= _isHold;
        if (!_isHold || _isLimit)
            return;
        _elapsedTime += Time.Delta;
        if (_elapsedTime < _speedUpTimes[_timeIndex])
            return;
        _timeIndex = Math.Min(_timeIndex + 1, _speedUpTimes.Length - 1);
        (_elapsedTime, _isTap) = (0, false);
        Raise();
    }

    void OnUp()
    {
        if (_isTap)
            Raise();
    }

    void OnEnd()
    {
        if (!_isOn)
            return;
        EndPress();
        if (_currentUnit is { } unit && _reinforcedLevel > unit.Level)
            _levelUp.Send(_reinforcedLevel - unit.Level);
    }

    void EndPress()
    {
        _isOn = _isTap = false;
        (_elapsedTime, _timeIndex) = (0, 0);
    }

    void Raise()
    {
        if (_isLimit)
            return;
        _reinforcedLevel++;
        _totalRequiredItemCount += _currentRequiredItemCount;
        _currentRequiredItemCount = CostOf(_reinforcedLevel);
        _particles.Stop(clear: true);
        _particles.Play();
        this.PlaySound("star").Forget();
        ShowCounts();
        UpdateLimit();
    }
}
