/*
 * Registers the pictures and effects of items, abilities, equipment and profile decorations in the
 * asset book, going through the world's tables one after another. List takes the asset names from
 * the rows, while the SubjectOf overloads decide what each picture shows. The overload for items
 * is the hub: it follows the item's KindCode to the row behind it, reuses that row's subject, and
 * hands the result to ItemLooks.Dress for the item's own look. Titles, stamps, logos and profile
 * backgrounds get their content from Codes.SourceOf, so an item and the decoration it grants are
 * drawn from the same source.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Items, abilities, and everything that players decorate themselves with.</summary>
sealed class GoodsArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var item in world.Rows<ItemMaster>())
        {
            // One subject serves the framed, plain and locked pictures, so they differ only in
            // their ArtKind.
            var who = SubjectOf(item, world);
            var (framed, plain) = PicturesOf(item);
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
        // These names are given here by hand and join the effects that come from the ability
        // tables.
        foreach (var name in new[] { "skill_effect_0000_6001", "skill_effect_0000_0003", "ace_effect_0001" })
            Effect(book, name);

        // An atlas takes its icon names in one call, unlike the pictures, which are added one by
        // one.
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
            book.Picture("PlayerTitle", title.AssetName, ArtKind.Title, SubjectOf(title));
        foreach (var frame in world.Rows<IconFrameMaster>())
            book.Picture("PlayerIconFrame", frame.AssetName, ArtKind.IconFrame);
        foreach (var logo in world.Rows<LogoMaster>())
            book.Picture("Profile", logo.AssetName, ArtKind.Logo, SubjectOf(logo));
        foreach (var stamp in world.Rows<StampMaster>())
            book.Picture("Stamp", stamp.AssetName, ArtKind.Stamp, SubjectOf(stamp, world));

        foreach (var ground in world.Rows<ProfileBackgroundMaster>())
        {
            // The four pictures share a subject so that they fit each other. The mask and package
            // names are the background's name with a suffix, but the outline's name has a column
            // of its own.
            var who = SubjectOf(ground);
            book.Picture("Profile", ground.AssetName, ArtKind.ProfileBackground, who);
            book.Picture("Profile", ground.AssetName + "_mask", ArtKind.ProfileMask, who);
            book.Picture("Profile", ground.AssetName + "_open_package", ArtKind.ProfilePackage, who);
            book.Picture("Profile", ground.OutlineAssetName, ArtKind.ProfileOutline, who);
        }
    }

    /// <summary>
    /// The two kinds differ only for units and for the default case. The other kinds use one
    /// picture for both, so their framed and plain assets look alike.
    /// </summary>
    public static (ArtKind Framed, ArtKind Plain) PicturesOf(ItemMaster item) =>
        item.Kind switch
        {
            ItemMaster.ITEM_KIND.Unit => (ArtKind.UnitItem, ArtKind.UnitIcon),
            ItemMaster.ITEM_KIND.Seal => (ArtKind.SealThumbnail, ArtKind.SealThumbnail),
            ItemMaster.ITEM_KIND.Equipment => (ArtKind.Equipment, ArtKind.Equipment),
            ItemMaster.ITEM_KIND.Emblem => (ArtKind.Emblem, ArtKind.Emblem),
            ItemMaster.ITEM_KIND.IconFrame => (ArtKind.IconFrame, ArtKind.IconFrame),
            ItemMaster.ITEM_KIND.ProfileBackground => (ArtKind.CardIcon, ArtKind.CardIcon),
            ItemMaster.ITEM_KIND.Stamp => (ArtKind.Stamp, ArtKind.Stamp),
            _ => (ArtKind.Item, ArtKind.ItemPlain),
        };

    static ArtSubject SubjectOf(ProfileBackgroundMaster ground) =>
        ArtSubject.Of(ground.AssetName) with
        {
            Land = Codes.SourceOf(ground.Code, Wardrobe.Cards, HomeContent.CardOf).Land,
        };

    static void Effect(AssetBook book, string name) => book.Template("BattleEffect", name, "effect", new { name });

    /// <summary>An item that stands for a unit or a seal shows it. Others show what they are.</summary>
    public static ArtSubject SubjectOf(ItemMaster item, GameWorld world)
    {
        // Emblems and stamps return before Dress, which has no look for either kind. Their
        // subjects also keep their own label instead of the item's name.
        if (item.Kind == ItemMaster.ITEM_KIND.Emblem)
            return EmblemContent.LookOf(item.KindCode);
        if (item.Kind == ItemMaster.ITEM_KIND.Stamp)
            return SubjectOf(world.Get<StampMaster>(item.KindCode), world);
        // A piece of equipment is shown as the unit it belongs to. For other items no equipment is
        // found, and KindCode itself is tried as a unit's code.
        var unitCode = world.Find<EquipmentMaster>(item.KindCode)?.UnitCode ?? item.KindCode;
        // The first table that knows the code wins, and an item that none of them knows is drawn
        // from its own code. A logo's Motif is the first word of its livery, so "a b" gives "a";
        // ItemLooks later reads it as the motif of the item.
        var who =
            world.Find<UnitMaster>(unitCode) is { } unit ? Subjects.Of(unit)
            : world.Find<SealMaster>(item.KindCode) is { } seal ? Subjects.Of(seal, world.Find<UnitMaster>(seal.UnitCode))
            : world.Find<ProfileBackgroundMaster>(item.KindCode) is { } ground ? SubjectOf(ground)
            : world.Find<HomeBackgroundMaster>(item.KindCode) is { } room ? ArtSubject.Of(room.AssetName)
            : world.Find<LogoMaster>(item.KindCode) is { } logo ? SubjectOf(logo) with { Motif = SubjectOf(logo).Livery.Split(' ')[0] }
            : world.Find<TitleMaster>(item.KindCode) is { } title ? SubjectOf(title)
            : ArtSubject.Of(item.Code);
        // The label is set first because Dress copies the subject and leaves the label as it is.
        return ItemLooks.Dress(item, who with { Label = item.Name });
    }

    public static ArtSubject SubjectOf(TitleMaster title)
    {
        var (name, _, motif, foil) = Codes.SourceOf(title.Code, Wardrobe.Titles, HomeContent.TitleOf);
        return new(0, Element.None, foil) { Label = name, Motif = motif };
    }

    public static ArtSubject SubjectOf(StampMaster stamp, GameWorld world)
    {
        // Drops the first six characters, so "stamp_x" is looked up as unit "x". A name shorter
        // than six characters would throw. A unit's stamp has no text and a joyful mood; the rest
        // take both from their source.
        if (world.Find<UnitMaster>(stamp.AssetName["stamp_".Length..]) is { } unit)
            return Subjects.Of(unit) with { Label = "", Feels = Mood.Joy };
        var (text, hero, mood) = Codes.SourceOf(stamp.Code, Wardrobe.Words, HomeContent.StampOf);
        // Hero numbers start at 1. With 0 the creature from Cast.Pukuri stands in for a hero.
        var who =
            hero > 0
                ? Subjects.Of(world.Get<UnitMaster>(Codes.Unit(hero)))
                : new(Cast.Pukuri.Seed, Element.Yellow, default) { Being = Being.Creature, CreatureKind = Cast.Pukuri.Kind };
        return who with { Label = text, Feels = mood };
    }

    static ArtSubject SubjectOf(LogoMaster logo)
    {
        var (name, _, livery) = Codes.SourceOf(logo.Code, Wardrobe.Logos, HomeContent.LogoOf);
        return Subjects.Logo(name, livery);
    }
}
