/*
 * Keeps a page index that starts at 0 and redraws the number, the arrows and the picture whenever
 * a click changes it. The kind code and the page count come from the injected model, which has to
 * be filled before Initialize runs.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Pages through the help pictures for one feature.</summary>
public sealed class ContentTipsDialogPresenter : BaseDialogPresenter<ContentTipsDialogView>
{
    [Inject]
    readonly ContentTipsDialogModel _model;

    int _currentTipsIndex;

    public ContentTipsDialogPresenter()
    {
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
        _view.LeftButtonObservable.Subscribe(_ => OnClickLeftButton());
        _view.RightButtonObservable.Subscribe(_ => OnClickRightButton());
    }

    public override void Initialize(DialogData? targetData)
    {
        _view.Initialize(_model.TipsCount - 1);
        ShowTips();
    }

    /// <summary>
    /// The index goes in as it is, without adding 1: the second page of "abc" is tips_asset_abc_1.
    /// </summary>
    public string GetAssetName() => $"tips_asset_{_model.KindCode}_{_currentTipsIndex}";

    public void OnClickLeftButton()
    {
        _currentTipsIndex--;
        ShowTips();
    }

    public void OnClickRightButton()
    {
        _currentTipsIndex++;
        ShowTips();
    }

    void ShowTips()
    {
        _view.SetPage(_currentTipsIndex);
        _view.ShowImage(GetAssetName()).Forget();
    }
}
