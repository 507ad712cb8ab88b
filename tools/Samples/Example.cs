/*
 * Makes units, seals and items from a number alone, using remainders and divisions so that
 * neighbouring numbers differ in name, rarity and kind. The DTO methods wrap the matching masters,
 * and SetTables puts numbers 1 to 20 into the running stage for screens that look things up by
 * code. Seal pictures are the exception to pure arithmetic: they are borrowed from the world's
 * tables.
 */
using Tarvo.Model;
using Tarvo.Model.Master;

namespace Tarvo.Kit;

/// <summary>Units, seals and items for the gallery: the same number always gives the same one.</summary>
static class Example
{
    /// <summary>
    /// Picked by number % 5, so 4, 9, 14 and so on get the very long name that tests the layout.
    /// </summary>
    static readonly string[] _people = ["ミモレッタ", "ネルフィ", "ハルカ", "ソウタ", "灯台守のとても長い名前のソウタロウ"];
    static readonly UnitEnum.ELEMENT[] _elements =
    [
        UnitEnum.ELEMENT.Red,
        UnitEnum.ELEMENT.Blue,
        UnitEnum.ELEMENT.Green,
        UnitEnum.ELEMENT.Yellow,
        UnitEnum.ELEMENT.Purple,
        UnitEnum.ELEMENT.Black,
        UnitEnum.ELEMENT.White,
    ];

    /// <summary>
    /// Number 8 gives code unit_0008, the second element (8 % 7 = 1) and so asset 0008_blue, the
    /// fourth name (8 % 5 = 3) and rarity 8 % 3 + 1 = 3. Numbers must not be negative, or the array
    /// indexes fail.
    /// </summary>
    public static UnitMaster UnitMaster(int number) =>
        new()
        {
            Code = $"unit_{number:D4}",
            AssetName = $"{number:D4}_{_elements[number % 7]}".ToLowerInvariant(),
            Name = _people[number % _people.Length],
            NameVersion = "旅する見習い",
            Rarity = number % 3 + 1,
            ElementType = _elements[number % 7],
            Kind = (UnitEnum.KIND)(number % 5 + 1),
            PositionType = (UnitEnum.POSITION)(number % 3),
            Category = (UnitEnum.CATEGORY)(number % 6 + 1),
        };

    /// <summary>
    /// Level falls from 80 to 1 and starts again: 0 gives 80, 79 gives 1. The attainment count
    /// drops by one every six numbers within 5 to 1, so 13 gives 5 - 2 = 3.
    /// </summary>
    public static UnitDTO Unit(int number)
    {
        var unit = new UnitDTO
        {
            Id = number,
            UnitCode = $"unit_{number:D4}",
            Level = 80 - number % 80,
            AttainmentCount = 5 - number / 6 % 5,
        };
        unit.SetMaster(UnitMaster(number), [], new Dictionary<int, PerkRarityMaster>());
        return unit;
    }

    public static SealMaster SealMaster(int number) => SealOf(number, "");

    /// <summary>
    /// Rarity changes with each number and kind with every fourth, so 16 numbers in a row cover all
    /// pairs. SealPicture gets the same two values, which keeps the picture in line with the data.
    /// </summary>
    static SealMaster SealOf(int number, string unitCode) =>
        new()
        {
            UnitCode = unitCode,
            Id = number,
            Code = $"seal_{number:D4}",
            AssetName = SealPicture(number, number % 4, (SealEnum.KIND)(number / 4 % 4)),
            Name = _people[number % _people.Length],
            SecondName = "はじまりの一枚",
            Rarity = number % 4,
            Kind = (SealEnum.KIND)(number / 4 % 4),
            Category = (SealEnum.UNIT_CATEGORY)(number % 6 + 1),
        };

    /// <summary>The picture of one of the world's seals of this rarity, and of this kind if there is one.</summary>
    static string SealPicture(int number, int rarity, SealEnum.KIND kind)
    {
        // Splits the seals of this rarity by whether the kind fits. Without a fitting one,
        // Contains(true) is false and the index picks the other half, which is then the whole
        // rarity. Each rarity from 0 to 3 needs at least one seal, since the remainder below can't
        // divide by zero.
        var alike = WholeWorld.World.Rows<SealMaster>().Where(seal => seal.Rarity == rarity).ToLookup(seal => seal.Kind == kind);
        var seals = alike[alike.Contains(true)].ToList();
        // Rarity and kind repeat after 16 numbers, so the quotient moves on to another picture: 7
        // and 23 are both rarity 3 and kind 1, but take entries 0 and 1 if there are two.
        return seals[number / 16 % seals.Count].AssetName;
    }

    public static SealDTO Seal(int number)
    {
        var seal = SealDTO.OtherPlayerData(SealMaster(number), number % 10 + 1, number % 7);
        (seal.Id, seal.IsFavorite) = (number, number % 3 == 0);
        return seal;
    }

    /// <summary>
    /// The default kind is written with its namespace because in an expression the bare name
    /// ItemMaster means this method. Numbers with remainder 3 get the long name.
    /// </summary>
    public static ItemMaster ItemMaster(int number, ItemMaster.ITEM_KIND kind = Data.Master.ItemMaster.ITEM_KIND.Other) =>
        new()
        {
            Code = $"item_{number:D4}",
            AssetNameText = $"{number:D4}",
            Name = number % 4 == 3 ? "とても長い名前がついた夜市の特別な引きかえ券" : "夜市チケット",
            Kind = kind,
            Rarity = number % 4,
            Description = "夜市でガチャを1回引ける。\n使う期限はない。",
        };

    /// <summary>Fills the running stage's tables with the first twenty of each kind, for samples that only name codes.</summary>
    public static void SetTables()
    {
        var shared = Mirel.Engine.Stage.Current.Shared;
        var numbers = Enumerable.Range(1, 20).ToList();
        shared.Get<UnitMasterModel>().MastersSetup<UnitMaster>([.. numbers.Select(UnitMaster)]);
        // Each seal is tied to the unit of the same number, which is also in the table filled just
        // before.
        shared
            .Get<SealMasterModel>()
            .MastersSetup<SealMaster>([.. numbers.Select(static number => SealOf(number, UnitMaster(number).Code))]);
        shared.Get<ItemMasterModel>().MastersSetup<ItemMaster>([.. numbers.Select(static number => ItemMaster(number))]);
        shared.Get<CollectionMastersModel>().MastersSetup<CollectionLevelMaster>([new() { Code = "L", AssetName = "collection_0001" }]);
        // Has to name the level set up on the previous line, as the book refers to it by code
        // only.
        shared.Get<CollectionBookModel>().Collection.CollectionLevelCode = "L";
        shared
            .Get<ContentsRankingMasterModel>()
            .MastersSetup<ContentsRankingMaster>([new() { Code = "ranking", Kind = (int)ContentsRankingMaster.KIND.MiniGameThree }]);
        shared.Get<MiniGameMasterModel>().MastersSetup<MiniGameMaster>([new() { Code = "mini_game", Name = "ぺたぺたスリー" }]);
    }

    public static ItemDTO Item(int number, int quantity = 1) => new(ItemMaster(number)) { Quantity = quantity };
}
