namespace Tarvo.Presenter;

// A tap uses one item, holding uses more and more. The steps are only a preview: their number is sent on release.
partial class PerkDialogPresenter
{
    /// <summary>Seconds before each step of a held button. The last value repeats. A shorter press is a tap.</summary>
    static readonly float[] _defineSpeedUpTimeList = [.4f, .3f, .25f, .2f, .15f, .12f, .1f, .08f];

    ItemDTO _reinforceItem = new();
    int _useItemCount;
    int _reinforcedLevel;
    bool _isOn;
    bool _isTap;

    /// <summary>Whether the pointer is over the button.</summary>
    bool _isHold;
    float _elapsedTime;
    int _currentDefineListIndex;

    int ItemsLeft => _reinforceItem.Quantity - _useItemCount;
    bool IsLimitLevel => _reinforcedLevel >= _limitLevel;
    bool IsLevelMax => _reinforcedLevel >= _maxLevel;
    bool IsLimit => ItemsLeft < 1 || IsLimitLevel;

    void ListenToLevelUpButton()
    {
        var trigger = _view.LevelUpTrigger;
        trigger.WentDown.Subscribe(_ => OnLevelUpPointerDown());
        trigger.WentUp.Subscribe(_ => OnLevelUpPointerUp());
        trigger.PressEnded.Subscribe(_ => OnLevelUpPressEnded().Forget());
        trigger.Entered.Subscribe(_ => _isHold = true);
        trigger.Left.Subscribe(_ => _isHold = false);
    }

    void OnLevelUpPointerDown()
    {
        if (IsLimit)
            OnLimit(IsLimitLevel);
        else
            _isOn = _isTap = _isHold = true;
    }

    void OnLimit(bool isLevelLimit) => ShowToast(isLevelLimit ? "奥義レベルが不足しています" : "スピリットが不足しています");

    protected override void OnFrame() => LevelUpProcess();

    void LevelUpProcess()
    {
        _isTap &= _isHold;
        if (!_isOn || !_isHold || IsLimit)
            return;
        _elapsedTime += Time.Delta;
        if (_elapsedTime < _defineSpeedUpTimeList[_currentDefineListIndex])
            return;
        _currentDefineListIndex = Math.Min(_currentDefineListIndex + 1, _defineSpeedUpTimeList.Length - 1);
        (_elapsedTime, _isTap) = (0, false);
        LevelUp();
    }

    void OnLevelUpPointerUp()
    {
        if (_isTap)
            LevelUp();
    }

    /// <summary>Sends the previewed steps. If the server refuses them, they stay, and the next press sends them again.</summary>
    async Task OnLevelUpPressEnded()
    {
        (_isOn, _isTap, _elapsedTime, _currentDefineListIndex) = (false, false, 0, 0);
        if (_useItemCount < 1)
            return;
        using var hold = HoldScreen();
        await _perkGrantModel.PerkLevelUp(_selectedUnit.Id, _reinforceItem.ItemCode, _useItemCount);
    }

    void LevelUp()
    {
        _useItemCount++;
        var (level, exp) = (_selectedUnit.PerkLevel, _selectedUnit.PerkPoint + _useItemCount * _reinforceItem.ItemMaster.KindValue);
        while (level < _limitLevel && _perkGrantMasterModel.GetPerkLevelMasterByLevel(level) is { } row && exp >= row.RequiredPoint)
            (level, exp) = (level + 1, exp - row.RequiredPoint);
        _view.LevelBar.UpdateCurrentLevel(level, exp);
        var isLevelUp = level != _reinforcedLevel;
        if (isLevelUp)
            UpdatePerkList(_reinforcedLevel = level);
        _view.PlayParticle();
        _view.PlaySE(isLevelUp);
        _view.UpdateLevelUpContents(ItemsLeft, IsLimitLevel);
    }
}
