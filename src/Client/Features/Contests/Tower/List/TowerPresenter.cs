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

    /// <summary>The tower's code, for each tap.</summary>
    public Observable<string> OnClickString => _view.OnClick.Select(_ => _towerCode);

    /// <param name="dailyClearCount">How many floors may still be won today.</param>
    /// <param name="sealMaster">The seal that waits further up, if any.</param>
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

    /// <summary>Marks the button while rewards of the tower's floors wait.</summary>
    public void SetBadge() => _view.Badge.Initialize(_towerCode);

    /// <summary>The buttons come one after another.</summary>
    public void Enter(int index) => _view.Entrance.StartAnimation(index);
}
