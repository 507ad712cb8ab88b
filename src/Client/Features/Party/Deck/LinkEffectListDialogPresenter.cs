/*
 * Connects the paged list of links in the model with the dialog's view. The arrow buttons change
 * only the model's page; its page stream then calls OnChangedCurrentPage, which redraws the
 * counter and the rows. A click on a row's detail button opens a second dialog with the data that
 * the row already holds.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lists links. The caller fills its model first.</summary>
public sealed class LinkEffectListDialogPresenter : BaseDialogPresenter<LinkEffectListDialogView>
{
    static readonly ObjectTemplate _detailDialog = ObjectTemplate.Of<LinkEffectDetailDialogPresenter>();

    [Inject]
    readonly LinkEffectListDialogModel _model;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly TagMasterModel _tagMasterModel;

    public LinkEffectListDialogPresenter() => AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        // Must come before the page subscription below, as UpdatePageCount compares the page with
        // the maximum that is stored here.
        _view.Initialize(_model.TargetSeal, _model.MaxPage, _model.AbilityTotalCount);
        // The subscription belongs to a row object, not to a link: a reused row sends whichever
        // link it shows when clicked.
        _view.CreateListItems(item => item.DetailButtonObservable.Subscribe(OnClickDetail));
        _view.LeftButtonObservable.Subscribe(_ => _model.PageCountDown());
        _view.RightButtonObservable.Subscribe(_ => _model.PageCountUp());
        // The stream belongs to the model rather than to this dialog's view, so the subscription
        // is tied to this presenter.
        _model.CurrentPageObservable.Subscribe(OnChangedCurrentPage).AddTo(this);
    }

    void OnChangedCurrentPage(int page)
    {
        // The model counts pages from 0, the view from 1.
        _view.UpdatePageCount(page + 1);
        _view.UpdateItemData([.. _model.GetPageItems(page).Select(CreateItemData)]);
    }

    LinkEffectSimpleListItemView.ViewData CreateItemData(PassiveAbilityMaster master)
    {
        // A link without tag rows gets an empty dictionary, so it is still listed.
        var rows = _passiveAbilityMasterModel.GetPassiveAbilityTagMasterByPassiveAbilityCode(master.Code)
            ?? new Dictionary<string, PassiveAbilityTagMaster>();
        // Tags follow the order of the rows, because the item view pairs the two by position. A
        // missing tag stays as null, so that later pairs don't shift.
        return new(master, rows, [.. rows.Values.Select(row => _tagMasterModel.GetTagMasterByCode(row.TagCode))]);
    }

    void OnClickDetail(LinkEffectSimpleListItemView.ViewData link) =>
        ShowDialog(
            new LinkEffectDetailDialogData
            {
                PassiveAbilityMaster = link.PassiveAbilityMaster,
                PassiveAbilityTagMasterDic = link.PassiveAbilityTagMasterDic,
                RequireTagMasters = link.RequireTagMasters,
            },
            _detailDialog
        );
}
