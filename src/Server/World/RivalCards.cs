using Tarvo.Server.Calls;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.World;

/// <summary>The cards of the invented players. Each is decorated in its own way, which never changes.</summary>
static class RivalCards
{
    /// <summary>Places for seals that keep the face in the upper left free, best first.</summary>
    static readonly (float X, float Y)[] _places = [(420, -160), (180, -200), (-60, -215), (-280, -205), (-480, -190), (500, 60)];

    /// <summary>The whole card, including its owner's places in the rankings.</summary>
    public static ProfileDTO Of(Rivals.Rival rival, Call call)
    {
        var (world, lots) = (call.World, new Random((int)rival.ID));
        var card = rival.Card(world);
        (card.PowerRank, card.TotalPower) = PlaceOf(rival, UnitPower.Board(call));
        card.CollectionRank = PlaceOf(rival, Albums.Board(call)).Rank;
        card.ProfileBackgroundCode = Pick(world.Rows<ProfileBackgroundMaster>()).Code;

        // Mirror half of the cards.
        var side = lots.Next(2) == 0 ? 1 : -1;
        Place(Kind.Unit, card.UnitCode, 0, 90, 4, .66f);
        if (lots.Next(3) == 0)
            Place(Kind.Title, card.TitleCode, 270, 250, 8, .85f);
        else
            Place(Kind.Logo, Pick(world.Rows<LogoMaster>()).Code, 240, 130 + lots.Next(110), 10, .75f);
        var seals = world.Rows<SealMaster>().OrderBy(_ => lots.Next());
        foreach (var (seal, (x, y)) in seals.Zip(_places).Take(2 + rival.Level / 25 + lots.Next(2)))
            Place(Kind.Seal, seal.Code, x + lots.Next(-20, 20), y + lots.Next(-20, 20), 22, lots.Next(38, 54) / 100f);
        return card;

        T Pick<T>(IReadOnlyList<T> rows) => rows[lots.Next(rows.Count)];

        void Place(Kind kind, string code, float x, float y, int mostTilt, float scale) =>
            card.ProfileDecorations.Add(
                new(
                    card.ProfileDecorations.Count,
                    (int)kind,
                    code,
                    side * x,
                    y,
                    (360 + lots.Next(-mostTilt, mostTilt)) % 360,
                    scale,
                    isReverse: kind == Kind.Unit && side < 0,
                    kind == Kind.Unit ? card.FavoriteUnitVariation : UnitEnum.VARIATION.ORIGINAL
                )
            );
    }

    /// <summary>The place that the player's ranking shows, where everybody behind the player has moved down by one.</summary>
    static (int Rank, int Value) PlaceOf(Rivals.Rival rival, Rankings.Board board)
    {
        var (index, line) = board.Others.Index().FirstOrDefault(entry => entry.Item.Rival == rival);
        return line.Rival is null ? default : (index + (line.Value <= board.Own ? 2 : 1), (int)line.Value);
    }
}
