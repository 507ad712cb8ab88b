using Mirel.Engine;
using Mirel.MVRP.Data;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A link with all seals that can take part in it.</summary>
public sealed class LinkEffectDetailDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    readonly LinkEffectDetailDialogView _view;

    public LinkEffectDetailDialogPresenter()
        : this(new LinkEffectDetailDialogView()) { }

    LinkEffectDetailDialogPresenter(LinkEffectDetailDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        var link = (LinkEffectDetailDialogData)data!;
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
