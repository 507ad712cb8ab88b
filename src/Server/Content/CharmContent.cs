using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>Lanterns of the fairs: each one makes the party stronger there, until the fair is over.</summary>
sealed class CharmContent : IContent
{
    /// <summary>The amount that makes one lantern: they are counted in ten-thousandths of a unit's own figure.</summary>
    public const int Strength = 200;

    static readonly (string Name, Kind Kind, string Helps)[] _lanterns =
    [
        ("赤い提灯", Kind.QuestRevisedOffense, "攻撃力"),
        ("青い提灯", Kind.QuestRevisedHp, "HP"),
        ("緑の提灯", Kind.QuestRevisedIntellect, "回復力"),
    ];

    public static IEnumerable<string> Names => _lanterns.Select(lantern => lantern.Name);

    /// <summary>The lantern that a quest of the fair gives to who wins it first.</summary>
    public static string LanternOf(string fair, int quest) => $"item_{fair}_lantern_{quest % _lanterns.Length + 1}";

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
                        LanternOf(fair.Code, index),
                        $"{fair.Name}の{name}",
                        kind,
                        $"「{fair.Name}」のクエストで、仲間の{helps}が上がる。",
                        code,
                        1,
                        isShown: false
                    )
                );
        }
    }
}
