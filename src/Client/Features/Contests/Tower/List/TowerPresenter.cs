using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The button of one tower.</summary>
public sealed class TowerPresenter : BasePresenter
{
    readonly TowerView _view = new();
    string _towerCode = "";

    public TowerPresenter() => _view.Object.Add(this);

    /// <summary>The weekdays on which it opens.</summary>
    public string CloseText { get; private set; } = "";

    /// <summary>Sends the tower's code on each tap.</summary>
    public Observable<string> OnClickString => _view.OnClick.Select(_ => _towerCode);

    /// <param name="dailyClearCount">How many floors the player can still win today.</param>
    /// <param name="sealMaster">The seal to be won further up; null for none.</param>
    public void Initialize(
        string towerCode,
        int dispLevel,
        bool isButtonEnable,
        bool isDispChallengeCount,
        int dailyClearCount,
        int dailyClearMax,
        string closeText,
        int maxLevel,
        SealMaster? sealMaster
    )
    {
        (_towerCode, CloseText) = (towerCode, closeText);
        _view.SetDailyChallengeCountText(dailyClearCount, dailyClearMax);
        _view.SetLevel(dispLevel, maxLevel);
        _view.SetActiveFlagDailyChallengeCount(isDispChallengeCount);
        _view.SetEnable(isButtonEnable);
        _view.SetCloseText(closeText);
        _view.SetSealImage(sealMaster);
    }

    /// <summary>Shows a badge while the player can claim rewards for the tower's floors.</summary>
    public void SetBadge() => _view.Badge.Initialize(_towerCode);

    /// <summary>Fades the button in. Buttons with a higher index appear later.</summary>
    public void Enter(int index) => _view.Entrance.StartAnimation(index);
}
