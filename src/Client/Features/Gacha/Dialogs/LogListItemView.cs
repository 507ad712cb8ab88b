using System.Globalization;
using Tarvo.Art;

namespace Tarvo.View.Gacha;

public sealed class LogListItemView : BaseScrollItemView
{
    readonly Label _gachaName = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _date = Ui.Text(Type.Note, "", TextAlign.MiddleLeft);
    readonly Label _rewardType = Ui.Text(Type.Small with { Color = Palette.Quiet });
    readonly Label _rewardRarity = Ui.Text(Type.Heading with { Color = Palette.GoldDeep });
    readonly Label _rewardName = Ui.Text(Type.Small with { Wrap = true }, "", TextAlign.MiddleLeft);
    readonly Label _exchanged = Ui.Text(Type.Note with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);

    public LogListItemView()
    {
        var card = Ui.Card(
            _gachaName.Spot(28, 16, 340, 40),
            _date.Spot(28, 60, 340, 36),
            _rewardType.Spot(380, 16, 130, 80),
            _rewardRarity.Spot(514, 16, 120, 80),
            _rewardName.Spot(650, 8, 490, 72),
            _exchanged.Spot(650, 78, 490, 32)
        );
        card.Place.Stretch();
        this.Put(card).Sized(1168, 116);
    }

    public void Initialize(GachaLogDTO gachaLog)
    {
        _gachaName.Text = gachaLog.GachaName;
        _date.Text = gachaLog.CreatedAt.ToString("yyyy'/'MM'/'dd HH':'mm", CultureInfo.InvariantCulture);
        (_rewardType.Text, _rewardRarity.Text, _rewardName.Text) = (
            GetRewardType(gachaLog),
            GetRewardRarity(gachaLog),
            GetRewardName(gachaLog)
        );
        _exchanged.Object.Active = gachaLog.ExchangeItemCode.Length > 0;
        _rewardName.Spot(650, 8, 490, _exchanged.Object.Active ? 72 : 98);
        _exchanged.Text = $"{gachaLog.ExchangeItemMaster?.Name}x{gachaLog.ExchangeItemAmount}個に変換されました";
    }

    public static string GetRewardType(GachaLogDTO log) =>
        log.ItemCode.Length > 0 ? "アイテム"
        : log.UnitCode.Length > 0 ? "キャラ"
        : log.SealCode.Length > 0 ? "シール"
        : "Unknown";

    public static string GetRewardRarity(GachaLogDTO log) =>
        log switch
        {
            { ItemMaster: not null } => "-",
            { UnitMaster: { } unit } => new string('☆', unit.Rarity),
            { SealMaster: { } seal } => $"{(SealEnum.RARITY)seal.Rarity}",
            _ => "-",
        };

    public static string GetRewardName(GachaLogDTO log) =>
        log switch
        {
            { ItemMaster: { } item } => item.Name,
            { UnitMaster: { } unit } => Named(unit.NameVersion, unit.Name),
            { SealMaster: { } seal } => Named(seal.SecondName, seal.Name),
            _ => "-",
        };

    /// <summary>Many seals have no second name.</summary>
    static string Named(string version, string name) => version.Length > 0 ? $"【{version}】\n{name}" : name;
}
