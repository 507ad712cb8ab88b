using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Opens the pages that explain the event, or general tips for a contest that isn't part of one.</summary>
public sealed class EventTipsButtonPresenter : BasePresenter
{
    readonly TipsButtonView _view = new();

    public EventTipsButtonPresenter()
    {
        _view.Object.Add(this);
        _view.TipsButtonObservable.Subscribe(_ => OnClickTipsButton());
    }

    /// <summary>The tips to show instead of an event's pages.</summary>
    public TipsEnum.TIPS_KIND? GeneralTips { get; set; }

    public void SetIsRegularDamageRanking(bool isActive) => GeneralTips = isActive ? TipsEnum.TIPS_KIND.DamageRankingFirst : null;

    public void OnClickTipsButton()
    {
        if (GeneralTips is { } kind)
            ShowDialog(new TipsDialogData { TipsKind = kind }, SharedDialogs.Tips);
        else
            ShowDialog(new(), EventPagenateTipsPresenter.Template);
    }
}
