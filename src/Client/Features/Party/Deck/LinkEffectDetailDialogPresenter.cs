using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.Master;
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
        _view.Initialize(link, [.. SealsOf(link).Chunk(LinkPossibleSealListItemPresenter.HorizontalCount)]);
    }

    IEnumerable<SealMaster> SealsOf(LinkEffectDetailDialogData link) =>
        link
            .PassiveAbilityTagMasters.SelectMany(row =>
                _sealMasterModel.SealTagMasterDicWithTagCodePriKey.GetValueOrDefault(row.TagCode)?.Values ?? []
            )
            .Select(row => _sealMasterModel.GetImplementedSealMaster(row.SealCode))
            .OfType<SealMaster>()
            .OrderBy(static master => master.SortOrder)
            .DistinctBy(static master => master.Code);
}
