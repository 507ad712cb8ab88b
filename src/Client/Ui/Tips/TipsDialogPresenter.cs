/*
 * Collects the tips to show in Initialize, then pages through them by index. A click goes through
 * GoTo, which moves the index, to ShowTips, which refreshes number, arrows and page. ShowTips and
 * GetTipsAssetName index the list directly, so they need at least one tip.
 */
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the tips of several kinds, or of one event, page by page. Without any, it closes before it appears.</summary>
public sealed class TipsDialogPresenter : BaseDialogPresenter<TipsDialogView, TipsDialogData>
{
    [Inject]
    readonly TipsMasterModel _tipsMasterModel;

    IReadOnlyList<TipsMaster> _tipsMasters = [];
    int _currentTipsIndex;

    public TipsDialogPresenter()
    {
        AnswerOn(_view.onClick_CloseButton, ButtonMode.BUNDLE_DENY);
        _view.onClick_LeftButton.Subscribe(_ => OnClickLeftButton());
        _view.onClick_RightButton.Subscribe(_ => OnClickRightButton());
    }

    protected override void Initialize(TipsDialogData data)
    {
        _currentTipsIndex = 0;
        // An event code takes precedence over the kinds; otherwise the tips of the kinds are
        // joined in the order of the kinds.
        _tipsMasters =
            data.KindCode.Length > 0
                ? _tipsMasterModel.GetTipsMasterByKindCode(data.KindCode)
                : [.. data.NotOpenedTipsKinds.SelectMany(_tipsMasterModel.GetTipsMasterByKind)];
        if (_tipsMasters.Count > 0)
            ShowTips();
        else
            Answer(ButtonMode.BUNDLE_DENY);
    }

    public void ShowTips()
    {
        // The index starts at 0 but the number at 1: the first of three tips gives "1 / 3" and a
        // last index of 2.
        _view.SetPageNumber(_currentTipsIndex + 1, _tipsMasters.Count);
        _view.UpdateButton(_currentTipsIndex, _tipsMasters.Count - 1);
        _view.Show(GetTipsAssetName(_currentTipsIndex), _tipsMasters[_currentTipsIndex].Content).Forget();
    }

    public string GetTipsAssetName(int index) => _tipsMasters[index].AssetName;

    public void OnClickLeftButton() => GoTo(_currentTipsIndex - 1);

    public void OnClickRightButton() => GoTo(_currentTipsIndex + 1);

    void GoTo(int index)
    {
        if (_tipsMasters.Count == 0)
            return;
        // Stops at both ends instead of wrapping round.
        _currentTipsIndex = Math.Clamp(index, 0, _tipsMasters.Count - 1);
        ShowTips();
    }
}
