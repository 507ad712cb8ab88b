/*
 * Fills the list with a button for each bond level that has a line, and hands taps to the
 * callbacks in the model. Tapping a row doesn't close the dialog here; that is left to the close
 * button and the model's signal.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Passes taps on a unit's lines and on its quest to the caller that opened the dialog.</summary>
public sealed class BondSerifListViewDialogPresenter : BaseDialogPresenter<BondSerifListViewDialogView>
{
    [Inject]
    readonly BondSerifListViewDialogModel _model;

    readonly ContentListViewModel _listModel = new(ObjectTemplate.Of<OneActionButtonContentPresenter>());

    public override void Initialize(DialogData? data)
    {
        _view.List.Initialize(_listModel);
        foreach (var cell in _view.List.GetContentPresenters<OneActionButtonContentPresenter>())
            cell.OnClickButtonIntObservable.Subscribe(level => _model.OnClickSerifReplayButton?.Invoke(level));
        _view.BondQuestButtonObservable.Subscribe(_ => _model.OnClickBondQuestButton?.Invoke());
        // A row is locked while the bond is below its level: at level 2, the line of level 2 is
        // open and that of level 3 locked.
        _listModel.SetData([
            .. _model.BondDialogMasterDic.Values.Select(line => new OneActionButtonContentData
            {
                ButtonLabel = $"絆Lv{line.Level}セリフ",
                ReturnValue = line.Level,
                IsLock = _model.CurrentBondLevel < line.Level,
            }),
        ]);
        _view.List.UpdateItemData();
        _view.Initialize(_model.BondQuestMaster?.Title ?? "");
        _view.CloseButtonObservable.Merge(_model.CloseObservable).Subscribe(_ => Answer(ButtonMode.CLOSE)).AddTo(this);
    }
}
