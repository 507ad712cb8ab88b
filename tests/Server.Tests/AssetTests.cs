/*
 * Compares two sets: the addresses that the artwork classes offer, and the names that the rows of
 * the world use. The test fills an AssetBook from every IArtwork class, then reads by reflection
 * each string column that ends in "Name" and reports values without an asset. Names that the
 * client forms itself appear in no such column, so they are built here and looked up separately.
 */
using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Server.Tests;

/// <summary>Everything that a row names can be loaded: a missing picture leaves a hole, a missing template stops a screen.</summary>
public sealed class AssetTests
{
    /// <summary>Columns whose names aren't addresses by themselves, and addresses that a client can do without.</summary>
    static readonly string[] _others =
    [
        "Name NameVersion NameKana DisplayName SecondName SpeakerName MapObjectName MapDisplayName MotionName CategoryName SubName",
        "NaviName NavigatorName StanceName FigureName AssetNameText BuffMaster.IconName CollectionLevelMaster.AssetName SealMaster.AssetName",
        "UnitMaster.AssetName EnemyUnitMaster.AssetName EventMaster.AssetName RegularMaster.AssetName JourneyMaster.AssetName",
        "TournamentMaster.AssetName QuestCategoryMaster.AssetName QuestGroupMaster.AssetName BattlePassMaster.AssetName",
        "ItemMaster.LockBubbleAssetName QuestGroupMaster.CampaignSDAssetName GachaMaster.EffectAssetName",
        "QuestMaster.ElementQuestIconName QuestMaster.LogoName QuestMaster.TopBgName",
        "QuestMaster.QuestButtonName GainEffectMaster.AssetName PaymentMaster.BgAssetName",
    ];

    /// <summary>Commands to the player that take the place of a piece of music.</summary>
    static readonly string[] _musicOrders = ["fadeout", "stop", "-"];

    /// <summary>
    /// A new column that ends in "Name" is checked without any change here. If it holds no address,
    /// it has to be added to _others.
    /// </summary>
    [Fact]
    public void Everything_that_rows_name_is_in_a_bundle()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        // The classes are found and created by reflection, so a new one joins by itself but needs
        // a public constructor without parameters.
        var book = new AssetBook();
        foreach (var type in typeof(IArtwork).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IArtwork))))
            ((IArtwork)Activator.CreateInstance(type)!).List(book, world);

        // Rows may give the full address or only the file name, so both count: "music/theme.ogg"
        // would also be known as "theme".
        var known = book.All.SelectMany(asset => new[] { asset.Address, Path.GetFileNameWithoutExtension(asset.Address) }).ToHashSet();
        // A bare entry such as "Name" exempts that column in all tables, while
        // "SealMaster.AssetName" exempts it in one.
        var others = _others.SelectMany(line => line.Split(' ')).ToHashSet();
        var missing =
            from table in world.Tables
            let row = table.Rows.GetType().GetElementType()!
            from property in row.GetProperties()
            where property.PropertyType == typeof(string) && property.Name.EndsWith("Name", StringComparison.Ordinal)
            where !others.Contains(property.Name) && !others.Contains($"{row.Name}.{property.Name}")
            from name in table.Rows.Cast<object>().Select(entry => (string?)property.GetValue(entry)).Distinct()
            where !string.IsNullOrEmpty(name) && !known.Contains(name) && !_musicOrders.Contains(name)
            select $"{row.Name}.{property.Name} {name}";
        // The query runs only here. Each entry names table, column and value, so a failure says
        // where to look.
        Assert.Empty(missing);

        // Addresses that the client puts together itself.
        string[] formed =
        [
            .. world
                .Rows<EventSectionMaster>()
                .SelectMany(section => Enumerable.Range(0, section.TipsCount).Select(section.GetTipsAssetName)),
            .. LotGrade.All.SelectMany(grade => new[] { "plate_", "animation_", "se_" }.Select(kind => kind + grade.Label)),
        ];
        // Tips are numbered from 0: a section with a TipsCount of 3 needs the names for 0, 1 and
        // 2. Each grade needs three names, one for each prefix before its label.
        Assert.All(formed, name => Assert.Contains(name, known));

        // _others exempts ElementQuestIconName for quests in general, so the quests whose group
        // begins with "work_" are checked here by themselves.
        var tickets = world.Rows<QuestMaster>().Where(quest => quest.QuestGroupCode.StartsWith("work_", StringComparison.Ordinal));
        Assert.All(tickets, quest => Assert.Contains(quest.ElementQuestIconName, known));
    }
}
