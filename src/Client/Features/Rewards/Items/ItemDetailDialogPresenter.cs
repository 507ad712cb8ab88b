using Mirel.Engine;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.View;
using Tarvo.View.Shared;
using KIND = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Presenter.Shared;

/// <summary>One item: what it is for, and how many the player has.</summary>
public sealed class ItemDetailDialogPresenter : BaseDialogPresenter<ItemDetailDialogView, ItemDetailDialogData>
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    readonly ItemIconPresenter _itemIconPresenter = new();

    public ItemDetailDialogPresenter()
    {
        _view.PutIcon(_itemIconPresenter.Shown(ItemIconView.Size, ItemDetailDialogView.IconSize));
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    protected override void Initialize(ItemDetailDialogData data)
    {
        if (data.TargetItem is not { ItemMaster: { } master } item)
            return;
        _itemIconPresenter.Initialize(item, raycastTarget: false);
        _view.Initialize(master.Name, master.Description, master.Kind == KIND.PlayerExp ? null : GetCurrentAmount(item));
    }

    int GetCurrentAmount(ItemDTO item)
    {
        var master = item.ItemMaster;
        var code = master.KindCode;
        return master.Kind switch
        {
            KIND.Unit => One(_unitModel.Units.Any(unit => unit.UnitCode == code)),
            KIND.Seal => One(_sealModel.GetSealByCode(code) is not null),
            KIND.HomeBackground => One(_homeModel.HomeBackgrounds.Any(background => background.HomeBackgroundCode == code)),
            KIND.ProfileBackground => One(_profileModel.ProfileBackgrounds.Any(background => background.ProfileBackgroundCode == code)),
            KIND.Logo => One(_profileModel.Logos.Any(logo => logo.LogoCode == code)),
            KIND.Stamp => 1,
            KIND.EmblemClearCount => _profileModel.Profile.EmblemPoint,
            KIND.PaidGem or KIND.FreeGem or KIND.Stamina => Math.Max(0, _purse.GetInventoryItemAmount(master)),
            _ when master.IsQuestRevisedStatusUp => One(_questRevisedStatusModel.HaveQuestRevisedStatus(master)),
            _ => item.Quantity,
        };
    }

    static int One(bool isOwned) => isOwned ? 1 : 0;
}
