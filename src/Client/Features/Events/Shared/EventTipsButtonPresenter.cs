using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Share;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Opens the pages that explain the event; on the damage challenge that belongs to none, its general tips.</summary>
public sealed class EventTipsButtonPresenter : BasePresenter
{
    readonly TipsButtonView _view = new();
    bool _isRegularDamageRanking;

    public EventTipsButtonPresenter()
    {
        _view.Object.Add(this);
        _view.TipsButtonObservable.Subscribe(_ => OnClickTipsButton());
    }

    public void SetIsRegularDamageRanking(bool isActive) => _isRegularDamageRanking = isActive;

    public void OnClickTipsButton()
    {
        if (_isRegularDamageRanking)
            ShowDialog(new TipsDialogData { TipsKind = TipsEnum.TIPS_KIND.DamageRankingFirst }, SharedDialogs.Tips);
        else
            ShowDialog(new(), EventPagenateTipsPresenter.Template);
    }
}
