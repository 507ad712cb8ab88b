/*
 * Turns a click on its view into the shared tips dialog, passing on the kind fixed at creation and
 * the latest kind code.
 */
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Opens the tips of one kind, or those for the code of an event.</summary>
public sealed class TipsButtonPresenter : BasePresenter
{
    readonly TipsButtonView _view = new();
    string _kindCode = "";

    public TipsButtonPresenter()
    {
        _view.Object.Add(this);
        _view.TipsButtonObservable.Subscribe(_ => OnClickTipsButton());
    }

    public TipsEnum.TIPS_KIND TipsKind { get; init; } = TipsEnum.TIPS_KIND.Normal;

    public void SetTipsKindCode(string kindCode) => _kindCode = kindCode;

    public void SetActive(bool isActive) => _view.SetActive(isActive);

    /// <summary>
    /// The code is read at the click, so SetTipsKindCode works at any time before it.
    /// </summary>
    void OnClickTipsButton() => ShowDialog(new TipsDialogData { TipsKind = TipsKind, KindCode = _kindCode }, SharedDialogs.Tips);
}
