using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Interface;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

/// <summary>A mission of the album, with the bonus that it brings to everybody.</summary>
public sealed class MissionListItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly Label _titleText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _progressText = Ui.Text(Type.Note, "", TextAlign.MiddleRight);
    readonly Gauge _progressBar = Ui.Gauge();
    readonly ItemIconView _itemIcon = new();
    readonly Label _statusText = Ui.Text(Type.Small with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);
    readonly CustomButton _infoButton = Ui.IconButton(Sign.Menu, Act.Quiet, 64);
    MissionDTO? _currentData;

    public MissionListItemPresenter()
    {
        var card = Ui.Card(
            _titleText.Spot(24, 10, 400, 46),
            _progressBar.Spot(24, 70, 270, 16),
            _progressText.Spot(304, 58, 120, 40),
            _itemIcon.Spot(440, 18, 72, 72),
            _statusText.Spot(520, 18, 110, 72),
            _infoButton.Spot(640, 22, 64, 64)
        );
        card.Place.Stretch();
        Place.Sized(728, 108);
        Object.Put(card);
    }

    public Observable<MissionDTO> onClickInfo => _infoButton.Clicked.Select(_ => _currentData).OfType<MissionDTO?, MissionDTO>();

    public void UpdateItem(object itemData, int index)
    {
        var mission = _currentData = (MissionDTO)itemData;
        var target = mission.MissionMaster?.KindAmount ?? 0;
        _titleText.Text = mission.MissionMaster?.Name ?? "";
        _progressText.Text = $"{Math.Min(mission.KindAmount, target)}/{target}";
        _progressBar.Value = target > 0 ? Math.Clamp((float)mission.KindAmount / target, 0, 1) : 0;
        var bonus = BonusOf(_itemMasterModel, mission);
        (_itemIcon.Object.Active, _statusText.Object.Active) = (bonus is not null, bonus is not null);
        if (bonus is not var (item, amount))
            return;
        _itemIcon.Initialize(item.AssetName, 0, raycastTarget: false);
        _statusText.Text = CollectionTexts.Percent(amount);
    }

    /// <summary>The last reward that isn't experience of the album itself.</summary>
    public static (ItemMaster Item, int Amount)? BonusOf(ItemMasterModel masters, MissionDTO mission) =>
        mission
            .MissionRewardItemMasters.Select(reward => (Item: masters.GetMasterByCode(reward.ItemCode), reward.Amount))
            .Where(static bonus => bonus.Item is { Kind: not ItemMaster.ITEM_KIND.CollectionBookExp })
            .Select(static bonus => ((ItemMaster, int)?)(bonus.Item!, bonus.Amount))
            .LastOrDefault();
}
