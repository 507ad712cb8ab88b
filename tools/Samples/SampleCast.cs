using System.Globalization;
using System.Text.RegularExpressions;
using Tarvo.Art;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Kit;

/// <summary>The server's heroes and monsters for samples, which have no server, so that screens show the game's real figures.</summary>
static partial class SampleCast
{
    public static IReadOnlyList<ArtSubject> AllHeroes { get; } =
    [
        .. Heroes.All.Select(
            (hero, i) => new ArtSubject(i + 1, Subjects.Of(hero.Element), (Rarity)hero.Stars) { Look = hero.Look, Label = hero.Name }
        ),
    ];

    public static IReadOnlyList<ArtSubject> AllMonsters { get; } =
    [
        .. Monsters.All.Select(
            (monster, i) =>
                new ArtSubject(i + 1, Subjects.Of(monster.Element), default)
                {
                    Being = Being.Creature,
                    CreatureKind = monster.Look,
                    Label = monster.Name,
                }
        ),
    ];

    /// <summary>The hero or monster whose code is in a name.</summary>
    public static ArtSubject? In(string name) =>
        Code().Match(name) is { Success: true, Groups: var parts }
            ? (parts[1].Value == "unit" ? AllHeroes : AllMonsters).ElementAtOrDefault(
                int.Parse(parts[2].Value, CultureInfo.InvariantCulture) - 1
            )
            : null;

    [GeneratedRegex(@"^(unit|enemy)_\D*(\d+)")]
    private static partial Regex Code();
}
