/*
 * Gives an item's subject the object, colour, motif and sign that its icon is drawn with. Dress is
 * the way in: it returns some kinds early, then looks for the item's code in _own, and falls back
 * to OfKind, which chooses by kind. The small helpers build the looks that several items share.
 * OfKind reads the incoming subject before Dress overwrites it, which is how a piece keeps the
 * colour of its hero or seal. A kind without a look throws, so a gap shows up when assets are
 * listed and not as a wrong picture.
 */
using Tarvo.Art;
using Tarvo.Server.Content;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Files;

/// <summary>The look of each item: its own, or else that of its kind. None is left to chance.</summary>
static class ItemLooks
{
    /// <param name="Hue">Null for the good's usual colour.</param>
    sealed record Look(Good Good, Element? Hue = null, string Motif = "", string Sign = Sign.Star);

    /// <summary>
    /// Shared by the festival's diary and its pass ticket, so that the two are seen to belong
    /// together.
    /// </summary>
    const string FestivalMark = "shooting-star";

    /// <summary>One for each tower, in order.</summary>
    static readonly Element[] _feathers = [Element.Yellow, Element.Red, Element.Purple, Element.Green, Element.Blue, Element.White];

    /// <summary>
    /// Keyed by item code and asked before the kind, so an entry here overrides OfKind. A code
    /// entered twice would silently keep the later look.
    /// </summary>
    static readonly Dictionary<string, Look> _own = new()
    {
        [Codes.SkillNote] = new(Good.Note),
        [Codes.Quill] = new(Good.Feather),
        [Codes.GoldLeaf] = new(Good.Leaf),
        [DefineValue.SHINE_STAR] = new(Good.Star),
        [DefineValue.TRAINING_TICKET_NORMAL] = new(Good.Ticket, Element.Green),
        [DefineValue.TRAINING_TICKET_EX] = new(Good.Ticket, Element.Purple),
        [Lotteries.CharmTicket] = new(Good.Ticket, Element.Blue),
        [BoxContent.InkBox] = Motif("casket"),
        [BoxContent.SupplyBox] = Motif("satchel"),
        [BoxContent.SealBox] = Motif("present"),
        [PerkContent.SmallCatalyst] = new(Good.Shard, Element.Blue),
        [PerkContent.MiddleCatalyst] = new(Good.Shard, Element.Red),
        [PerkContent.LargeCatalyst] = new(Good.Shard, Element.Purple),
        [PerkContent.RareCatalyst] = new(Good.Shard, Element.Yellow),
        [PerkContent.SureCatalyst] = new(Good.Shard, Element.Green),
    };

    /// <param name="who">The hero, seal or place that the item stands for, if any.</param>
    public static ArtSubject Dress(ItemMaster item, ArtSubject who)
    {
        // Units and seals keep their subject whole, including its own rarity.
        if (item.Kind is Kind.Unit or Kind.Seal)
            return who;
        // Keeps the cast within 0 to 3: a rarity of 5 becomes 3, and -1 becomes 0.
        who = who with { Rarity = (Rarity)Math.Clamp(item.Rarity, 0, 3) };
        // These kinds have pictures of their own in GoodsArtwork.PicturesOf, so they take the
        // item's rarity but no good.
        if (item.Kind is Kind.Equipment or Kind.IconFrame or Kind.ProfileBackground)
            return who;
        // OfKind must see the subject as it came in, because the looks of pieces, titles and logos
        // borrow its Element or Motif.
        var look = _own.GetValueOrDefault(item.Code) ?? OfKind(item, who);
        // Motif and Sign are replaced even when the look leaves them at their defaults, so a motif
        // from the subject survives only if OfKind passed it on. A null Hue falls back to the
        // good's colour.
        return who with
        {
            Good = look.Good,
            Element = look.Hue ?? Items.ElementOf(look.Good),
            Motif = look.Motif,
            Sign = look.Sign,
            Trend = 1,
        };
    }

    static Look Motif(string word) => new(Good.Chest, Motif: word);

    /// <summary>
    /// Colour and emblem both come from the fair, so a new fair's coin needs no entry here.
    /// </summary>
    static Look Coin(Fairs.Fair fair) => new(Good.Tally, fair.CoinHue, fair.Emblem);

    /// <summary>
    /// The emblem tells the fair and the hue tells which value is raised. The fair is the first
    /// whose status code equals the item's KindCode; First throws if there is none.
    /// </summary>
    static Look Lantern(ItemMaster item, Element hue) =>
        new(Good.Lantern, hue, Fairs.All.First(fair => CharmContent.StatusOf(fair.Code) == item.KindCode).Emblem);

    static Look Boon(string sign) => new(Good.Boon, Sign: sign);

    /// <summary>
    /// Order matters where arms overlap: the festival's daily pass experience stands before the
    /// plain arm that would also match it, and IsGachaTicket is asked only after the ticket kinds
    /// with looks of their own. Ink finds its colour by searching for the element whose InkOf code
    /// equals the item's code. Emblems and stamps have no arm, as GoodsArtwork.SubjectOf returns
    /// before it calls Dress for them.
    /// </summary>
    static Look OfKind(ItemMaster item, ArtSubject who) =>
        item.Kind switch
        {
            Kind.FreeGem => new(Good.Gem),
            Kind.PaidGem => new(Good.PaidGem),
            Kind.PlayerExp => new(Good.Book),
            Kind.Stamina => new(Good.Berry),
            Kind.StaminaGain => new(Good.Bread),
            Kind.UnitReinforceCurrency => new(Good.Bookmark),
            Kind.SealReinforceCurrency => new(Good.Glue),
            Kind.EquipmentBoostStone => new(Good.Stone),
            Kind.BondReinforceMent => new(Good.Tea),
            Kind.BoostFeather => new(
                Good.Ink,
                Subjects.Of(Enum.GetValues<UnitEnum.ELEMENT>().First(element => Codes.InkOf(element) == item.Code))
            ),
            Kind.UnitPiece => new(Good.Piece, who.Element),
            Kind.SealPiece => new(Good.Layers, who.Element, who.Motif),
            Kind.ItemBox => new(Good.Chest),
            Kind.quest_map_release => new(Good.Key),
            Kind.TowerRecover => new(Good.Feather, HueOfTower(item.KindCode)),
            Kind.DamageChallengeCoin => new(Good.Medal),
            Kind.EmblemClearCount => Motif("trophy"),
            Kind.Title => new(Good.Ribbon, Motif: who.Motif),
            Kind.Logo => Motif(who.Motif),
            Kind.HomeBackground => new(Good.Room),
            Kind.Subscription => Motif("letter"),
            Kind.BattlePassExpDaily when item.KindCode == PassContent.Festival => new(Good.Diary, Element.Purple, FestivalMark),
            Kind.BattlePassExpDaily => new(Good.Diary),
            Kind.PaidBattlePassTicket => new(Good.Bookmark, Element.Yellow, item.KindCode == PassContent.Festival ? FestivalMark : ""),
            Kind.PerkExpItem => new(Good.Wisp),
            Kind.PerkExp => Motif("idea"),
            Kind.JourneyPerkExp => Motif("idea-abroad"),
            Kind.UniqueFortuneGachaTicket => new(Good.Slip),
            Kind.UniqueGachaTicket => new(Good.Ticket, Element.Yellow),
            Kind.EventCoin => Coin(Fairs.All.First(fair => fair.Code == item.KindCode)),
            Kind.QuestRevisedOffense => Lantern(item, Element.Red),
            Kind.QuestRevisedHp => Lantern(item, Element.Blue),
            Kind.QuestRevisedIntellect => Lantern(item, Element.Green),
            Kind.QuestRevisedAgility => Lantern(item, Element.Yellow),
            Kind.QuestRevisedCriticalRatio => Lantern(item, Element.White),
            Kind.QuestRevisedCriticalDamageRatio => Lantern(item, Element.Black),
            Kind.QuestRevisedBp => Lantern(item, Element.Purple),
            Kind.CollectionBookExp or Kind.Story => Motif("open-book"),
            Kind.CollectionHp => Boon(Sign.Heart),
            Kind.CollectionOffense => Boon(Sign.Sword),
            Kind.CollectionIntellect => Boon(Sign.Cure),
            Kind.CollectionAgility => Boon(Sign.Wing),
            Kind.CollectionDefenseRatio => Boon(Sign.Shield),
            Kind.CollectionCriticalRatio => Boon(Sign.Target),
            Kind.CollectionCriticalDamageRatio => Boon(Sign.Chevrons),
            _ when item.IsGachaTicket => new(Good.Ticket),
            _ => throw new InvalidOperationException($"{item.Code} {item.Name} has no look yet: give it one in ItemLooks."),
        };

    /// <summary>
    /// Towers count from 1 and the colours repeat after six: tower 1 gives index 0, yellow, tower 6
    /// gives white, and tower 7 is yellow again. A number of 0 would give index -1 and throw.
    /// </summary>
    static Element HueOfTower(string tower) => _feathers[(Subjects.NumberOf(tower) - 1) % _feathers.Length];
}
