using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Items, abilities and everything that adorns a player.</summary>
sealed class GoodsArtwork : IArtwork
{
    /// <summary>Things that everybody carries have a look of their own.</summary>
    static readonly Dictionary<string, (Good? Good, Element Element)> _looks = new()
    {
        [Codes.FreeGem] = (Good.Gem, Element.Blue),
        [Codes.PaidGem] = (Good.Gem, Element.Purple),
        [Codes.PlayerExp] = (Good.Book, Element.Yellow),
        [Codes.Stamina] = (Good.Berry, Element.Red),
        [Codes.UnitCoin] = (Good.Coin, Element.Yellow),
        [Codes.SealCoin] = (Good.Potion, Element.White),
        [Codes.SkipTicket] = (Good.Hourglass, Element.Blue),
        [Codes.SkillNote] = (Good.Note, Element.Green),
        [Codes.Whetstone] = (Good.Stone, Element.Blue),
        [Codes.TeaLeaves] = (Good.Tea, Element.Red),
        [Codes.Quill] = (Good.Feather, Element.Blue),
        [Codes.GoldLeaf] = (Good.Shard, Element.Yellow),
        [Codes.StaminaBread] = (Good.Bread, Element.Yellow),
        [DefineValue.SHINE_STAR] = (Good.Star, Element.Yellow),
        [Codes.InkOf(UnitEnum.ELEMENT.Red)] = (Good.Ink, Element.Red),
        [Codes.InkOf(UnitEnum.ELEMENT.Blue)] = (Good.Ink, Element.Blue),
        [Codes.InkOf(UnitEnum.ELEMENT.Green)] = (Good.Ink, Element.Green),
        [Codes.InkOf(UnitEnum.ELEMENT.Yellow)] = (Good.Ink, Element.Yellow),
        [Codes.InkOf(UnitEnum.ELEMENT.Purple)] = (Good.Ink, Element.Purple),
        [Codes.InkOf(UnitEnum.ELEMENT.Black)] = (Good.Ink, Element.Black),
        [Codes.InkOf(UnitEnum.ELEMENT.White)] = (Good.Ink, Element.White),
    };

    public void List(AssetBook book, GameWorld world)
    {
        foreach (var item in world.Rows<ItemMaster>())
        {
            var who = SubjectOf(item, world);
            var (framed, plain) = item.Kind switch
            {
                ItemMaster.ITEM_KIND.Unit => (ArtKind.UnitIcon, ArtKind.UnitIcon),
                ItemMaster.ITEM_KIND.Seal => (ArtKind.SealThumbnail, ArtKind.SealThumbnail),
                ItemMaster.ITEM_KIND.Equipment => (ArtKind.Equipment, ArtKind.Equipment),
                ItemMaster.ITEM_KIND.Emblem => (ArtKind.Emblem, ArtKind.Emblem),
                ItemMaster.ITEM_KIND.IconFrame => (ArtKind.IconFrame, ArtKind.IconFrame),
                ItemMaster.ITEM_KIND.ProfileBackground => (ArtKind.CardIcon, ArtKind.CardIcon),
                _ => (ArtKind.Item, ArtKind.ItemPlain),
            };
            book.Picture("ItemIcon", item.AssetName, framed, who);
            book.Picture("ItemIcon", item.AlphaAssetName, plain, who);
            if (item.IsShow)
                book.Picture("ItemIcon", item.LockBubbleAssetName, ArtKind.ItemLocked, who);
        }

        foreach (var ability in world.Rows<ActiveAbilityMaster>())
        {
            book.Picture("SkillIcon", ability.IconName, ArtKind.SkillIcon);
            book.Picture("SpecialCutInAbilityName", ability.SpecialCutinName, ArtKind.AbilityCutIn, ability.Name);
        }

        foreach (var ability in world.Rows<PassiveAbilityMaster>())
        {
            book.Picture("SkillIcon", ability.IconName, ArtKind.SkillIcon);
            Effect(book, ability.EffectName);
        }

        foreach (var effect in world.Rows<ActiveAbilityEffectMaster>())
            Effect(book, effect.EffectName);
        foreach (var name in new[] { "skill_effect_0000_6001", "skill_effect_0000_0003", "ace_effect_0001" })
            Effect(book, name);

        book.Atlas("BuffIcon", "buff_icon_atlas", ArtKind.BuffIcon, world.Rows<BuffMaster>().Select(buff => buff.IconName));
        book.Atlas(
            "CollectionBook",
            "collection_book_icon_atlas",
            ArtKind.CollectionIcon,
            world.Rows<CollectionLevelMaster>().Select(level => level.AssetName)
        );

        foreach (var gear in world.Rows<EquipmentMaster>())
            book.Picture("ItemIcon", gear.AssetName, ArtKind.Equipment, Subjects.Of(world.Find<UnitMaster>(gear.UnitCode)!));
        foreach (var title in world.Rows<TitleMaster>())
            book.Picture("PlayerTitle", title.AssetName, ArtKind.Title, title.Name);
        foreach (var frame in world.Rows<IconFrameMaster>())
            book.Picture("PlayerIconFrame", frame.AssetName, ArtKind.IconFrame);
        foreach (var logo in world.Rows<LogoMaster>())
            book.Picture("Profile", logo.AssetName, ArtKind.Logo, world.Find<ItemMaster>(Codes.ItemOf(logo.Code))?.Name ?? "");
        foreach (var stamp in world.Rows<StampMaster>())
        {
            var unit = world.Find<UnitMaster>(stamp.AssetName["stamp_".Length..]);
            var who = unit == null ? ArtSubject.Of(stamp.AssetName) : Subjects.Of(unit);
            book.Picture("Stamp", stamp.AssetName, ArtKind.Stamp, who with { Label = unit == null ? stamp.DisplayName : "" });
        }

        foreach (var ground in world.Rows<ProfileBackgroundMaster>())
        {
            var who = SubjectOf(ground);
            book.Picture("Profile", ground.AssetName, ArtKind.ProfileBackground, who);
            book.Picture("Profile", ground.AssetName + "_mask", ArtKind.ProfileMask, who);
            book.Picture("Profile", ground.AssetName + "_open_package", ArtKind.ProfilePackage, who);
            book.Picture("Profile", ground.OutlineAssetName, ArtKind.ProfileOutline, who);
        }
    }

    static ArtSubject SubjectOf(ProfileBackgroundMaster ground) =>
        ArtSubject.Of(ground.AssetName) with
        {
            Land = Wardrobe.Cards[(int)ground.Id - 1].Land,
        };

    static void Effect(AssetBook book, string name) => book.Template("BattleEffect", name, "effect", new { name });

    /// <summary>An item that stands for a unit or a seal shows it; the others show what they are.</summary>
    public static ArtSubject SubjectOf(ItemMaster item, GameWorld world)
    {
        if (item.Kind == ItemMaster.ITEM_KIND.Emblem)
            return EmblemContent.LookOf(item.KindCode);
        var unitCode = world.Find<EquipmentMaster>(item.KindCode)?.UnitCode ?? item.KindCode;
        var who =
            world.Find<UnitMaster>(unitCode) is { } unit ? Subjects.Of(unit)
            : world.Find<SealMaster>(item.KindCode) is { } seal ? Subjects.Of(seal, world.Find<UnitMaster>(seal.UnitCode))
            : world.Find<ProfileBackgroundMaster>(item.KindCode) is { } ground ? SubjectOf(ground)
            : ArtSubject.Of(item.Code);
        var (good, element) = _looks.GetValueOrDefault(item.Code, (GoodOf(item), HueOf(item) ?? who.Element));
        return who with { Good = good ?? who.Good, Element = element, Rarity = (Rarity)Math.Clamp(item.Rarity, 0, 3), Label = item.Name };
    }

    /// <summary>A lantern has the colour of its name, and each fair's tallies have one of their own.</summary>
    static Element? HueOf(ItemMaster item) =>
        item.Kind switch
        {
            ItemMaster.ITEM_KIND.QuestRevisedOffense => Element.Red,
            ItemMaster.ITEM_KIND.QuestRevisedHp => Element.Blue,
            ItemMaster.ITEM_KIND.QuestRevisedIntellect => Element.Green,
            ItemMaster.ITEM_KIND.QuestRevisedAgility => Element.Yellow,
            ItemMaster.ITEM_KIND.QuestRevisedCriticalRatio => Element.White,
            ItemMaster.ITEM_KIND.EventCoin => item.KindCode switch
            {
                Fairs.NightMarket => Element.Red,
                Fairs.WaxFeast => Element.Yellow,
                Fairs.LampNight => Element.Blue,
                _ => Element.Purple,
            },
            _ => null,
        };

    static Good? GoodOf(ItemMaster item) =>
        item.Kind switch
        {
            ItemMaster.ITEM_KIND.FreeGem or ItemMaster.ITEM_KIND.PaidGem => Good.Gem,
            ItemMaster.ITEM_KIND.UnitReinforceCurrency or ItemMaster.ITEM_KIND.SealReinforceCurrency => Good.Coin,
            ItemMaster.ITEM_KIND.Stamina or ItemMaster.ITEM_KIND.StaminaGain => Good.Bread,
            ItemMaster.ITEM_KIND.UnitPiece => Good.Piece,
            ItemMaster.ITEM_KIND.SealPiece => Good.Shard,
            ItemMaster.ITEM_KIND.ItemBox => Good.Chest,
            ItemMaster.ITEM_KIND.quest_map_release => Good.Key,
            ItemMaster.ITEM_KIND.TrainingTicket => Good.Ticket,
            ItemMaster.ITEM_KIND.TowerRecover => Good.Feather,
            ItemMaster.ITEM_KIND.EventCoin => Good.Tally,
            _ when item.IsQuestRevisedStatusUp => Good.Lantern,
            ItemMaster.ITEM_KIND.Title or ItemMaster.ITEM_KIND.Emblem or ItemMaster.ITEM_KIND.DamageChallengeCoin => Good.Medal,
            ItemMaster.ITEM_KIND.IconFrame or ItemMaster.ITEM_KIND.HomeBackground => Good.Star,
            ItemMaster.ITEM_KIND.ProfileBackground or ItemMaster.ITEM_KIND.Logo or ItemMaster.ITEM_KIND.Stamp => Good.Note,
            _ when item.IsGachaTicket => Good.Ticket,
            _ => null,
        };
}
