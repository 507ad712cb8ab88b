using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>The fairs' lanterns. Each one makes the party stronger at its fair, until the fair is over.</summary>
sealed class CharmContent : IContent
{
    /// <summary>The amount for one lantern, in ten-thousandths of a unit's own figure.</summary>
    public const int Strength = 200;

    /// <summary>Special points are counted in thousandths.</summary>
    const int PointStrength = Strength / 10;

    /// <summary>The number of kinds that quests also give. The others are only sold.</summary>
    const int Won = 3;

    static readonly (string Name, Kind Kind, string Helps)[] _lanterns =
    [
        ("赤い提灯", Kind.QuestRevisedOffense, "攻撃力"),
        ("青い提灯", Kind.QuestRevisedHp, "HP"),
        ("緑の提灯", Kind.QuestRevisedIntellect, "回復力"),
        ("黒い提灯", Kind.QuestRevisedCriticalDamageRatio, "会心倍率"),
        ("紫の提灯", Kind.QuestRevisedBp, "奥義ポイントのたまる速さ"),
    ];

    /// <summary>The goods of a fair's stall: one lantern of each kind.</summary>
    public static IEnumerable<(string Name, string Item, int Amount)> SoldAt(string fair) =>
        _lanterns.Select(
            (lantern, index) => (lantern.Name, CodeOf(fair, index), lantern.Kind == Kind.QuestRevisedBp ? PointStrength : Strength)
        );

    /// <summary>The lantern for the first win of a quest at the fair.</summary>
    public static string LanternOf(string fair, int quest) => CodeOf(fair, quest % Won);

    static string CodeOf(string fair, int index) => $"item_{fair}_lantern_{index + 1}";

    public static string StatusOf(string fair) => "lanterns_" + fair;

    public void Fill(Tables tables)
    {
        foreach (var fair in Fairs.All.Where(fair => fair.HasCoin))
        {
            var code = StatusOf(fair.Code);
            tables.Add(
                new QuestRevisedStatusMaster
                {
                    Code = code,
                    QuestCategoryCode = Fairs.CategoryOf(fair.Code),
                    BeginningAtText = tables.From(fair.Days),
                    EndAtText = tables.To(fair.Days),
                }
            );
            foreach (var (index, (name, kind, helps)) in _lanterns.Index())
                tables.Add(
                    ItemRows.Of(
                        CodeOf(fair.Code, index),
                        $"{fair.Name}の{name}",
                        kind,
                        $"「{fair.Name}」のクエストで、ユニットの{helps}が上がる。イベントが終わると消える。",
                        code,
                        1,
                        isShown: false
                    )
                );
        }
    }
}
