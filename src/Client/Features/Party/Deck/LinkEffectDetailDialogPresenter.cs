using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A link with all seals that can take part in it.</summary>
public sealed class LinkEffectDetailDialogPresenter : BaseDialogPresenter<LinkEffectDetailDialogView, LinkEffectDetailDialogData>
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    public LinkEffectDetailDialogPresenter() => AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);

    protected override void Initialize(LinkEffectDetailDialogData link)
    {
        _view.LinkEffectSimpleItem.SetData(link.PassiveAbilityMaster, link.PassiveAbilityTagMasterDic, link.RequireTagMasters);
        _view.UpdateItemData([.. GetTargetSealMasterList(link).Chunk(LinkPossibleSealListItemView.HorizontalCount)]);
    }

    /// <summary>Returns every seal in the album that has one of the tags, in the album's order.</summary>
    IEnumerable<SealMaster> GetTargetSealMasterList(LinkEffectDetailDialogData link) =>
        link
            .PassiveAbilityTagMasterDic.Values.SelectMany(row =>
                _sealMasterModel.SealTagMasterDicWithTagCodePriKey.GetValueOrDefault(row.TagCode)?.Values ?? []
            )
            .Select(row => _sealMasterModel.GetImplementedSealMaster(row.SealCode))
            .OfType<SealMaster>()
            .OrderBy(static master => master.SortOrder)
            .DistinctBy(static master => master.Code);
}
