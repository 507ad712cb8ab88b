/*
 * Drives a HomeGame from screen to screen and turns what it shows into lines of text that can be
 * compared. A visit by name is looked up in Screens, takes the route that its screen needs, and
 * ends in Arrive, which waits for the load, skips a story and calls Rest to close the dialogs.
 * Notes therefore has a quiet screen to read when it is called after a visit. Differences compares
 * two such lists and AssertNone fails with the result. Call KnowAll before the visits if tips and
 * stories must not get in the way.
 */
using System.Text.RegularExpressions;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Shop;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter.Home;
using Tarvo.Presenter.Shared;
using Tarvo.Server.Content;
using Tarvo.Shared;
using Tarvo.View.Home;
using SceneLoadingManager = Mirel.MVRP.SceneLoadingManager;

namespace Tarvo.Client.Tests.Ways;

/// <summary>Opens screens as the menu, links and buttons do, from wherever the player is, and notes what they show.</summary>
static partial class Visits
{
    /// <summary>A name, the screen, and the code of the shop, chapter or tower that it opens with.</summary>
    public static readonly (string Name, SceneCodes Screen, string Code)[] Screens =
    [
        ("home", SceneCodes.Home, ""),
        ("units", SceneCodes.UnitList, ""),
        ("perks", SceneCodes.PerkGrant, ""),
        ("seals", SceneCodes.SealList, ""),
        ("album", SceneCodes.SealPictorialBook, ""),
        ("gacha", SceneCodes.Gacha, ""),
        ("journey", SceneCodes.Journey, ""),
        ("bag", SceneCodes.ItemList, ""),
        ("tips", SceneCodes.TipsList, ""),
        ("shop", SceneCodes.Shop, ""),
        ("stars", SceneCodes.Shop, ShopContent.CodeOf(2)),
        ("pass", SceneCodes.BattlePass, ""),
        ("mini game", SceneCodes.MiniGameTop, ""),
        ("hub", SceneCodes.QuestList, ""),
        ("chapters", SceneCodes.MainQuestList, Chapters.GroupCode(2)),
        ("map", SceneCodes.MainQuest, Chapters.GroupCode(2)),
        ("works", SceneCodes.ElementQuestList, ""),
        ("towers", SceneCodes.Tower, ""),
        ("tower", SceneCodes.TowerDetail, TowerContent.CodeOf(1)),
        ("bosses", SceneCodes.EXBossQuest, ""),
        ("damage", SceneCodes.DamageRanking, ""),
        ("fair", SceneCodes.EventMap, Fairs.NightMarket),
        ("all out", SceneCodes.AllOutBattleChallenge, Fairs.AllOut),
        ("party", SceneCodes.PartyEdit, BattleWays.First),
    ];

    /// <summary>The dialogs that open over the home screen.</summary>
    static readonly (string Name, Action<HomeGame> Open)[] _dialogs =
    [
        ("presents", static game => game.TapPart("プレゼント")),
        ("missions", static game => game.TapPart("ミッション")),
        ("panels", static game => game.TapPart("パネル")),
        ("collector", static game => game.Tap(game.Find<LeftButtonsView>().CollectorRankButton)),
        ("icon", static game => game.Tap(game.Find<MyProfileIconPresenter>().Object)),
        ("gems", static game => game.Tap(game.GemChip().Button)),
        ("card", static game =>
        {
            // The profile is an entry of the header menu, so the menu has to be open and idle
            // before the entry can be tapped.
            game.Tap(game.Find<HeaderMenuView>().Object.FindDeep("Menu")!);
            game.Idle();
            game.TapThrough("プロフィール");
        }),
        ("furniture", static game => game.TapThrough("もようがえ")),
    ];

    /// <summary>Visits every screen, then opens the dialogs at home.</summary>
    public static Dictionary<string, List<string>> LookAround(this HomeGame game)
    {
        // Screens and dialogs share this dictionary, so a dialog named like a screen would
        // overwrite that screen's notes.
        var seen = new Dictionary<string, List<string>>();
        foreach (var (name, _, _) in Screens)
        {
            game.Visit(name);
            seen[name] = game.Notes();
        }
        // The dialogs are opened by parts of the home screen, and the loop above ends on the party
        // editor.
        game.Visit("home");
        foreach (var (name, open) in _dialogs)
        {
            // The extra half second lets the dialog's content appear before it is noted. Rest then
            // closes it, so that the next one opens over a bare home screen.
            open(game);
            game.Idle();
            game.Run(.5);
            seen[name] = game.Notes();
            game.Rest();
        }
        return seen;
    }

    /// <summary>
    /// The name belongs to a part of the scene, not to the button itself: the tap goes to the first
    /// button found beneath that part.
    /// </summary>
    public static void TapPart(this HomeGame game, string name) => game.Tap(game.Stage.Scenes.Find(name)!.GetInChildren<Button>()!.Object);

    /// <summary>Marks all tips and stories as seen, so that none appears on the way.</summary>
    public static void KnowAll(this HomeGame game, ServerFixture server)
    {
        foreach (var kind in Enum.GetValues<TipsEnum.TIPS_KIND>())
            game.Get<TipsOpenSaveModel>().AddTipsKind(kind);
        // A section is remembered under two codes, its opening story and its event, and both are
        // added for each row of the server's table.
        foreach (var section in server.World.Rows<EventSectionMaster>())
        {
            game.Get<EventOpenSaveModel>().AddStoryCode(section.StartStoryCode);
            game.Get<EventOpenSaveModel>().AddEventCode(section.EventCode);
        }
    }

    /// <summary>
    /// Looks the name up rather than the screen, because "shop" and "stars" share a screen and
    /// differ only in their code. An unknown name makes First throw.
    /// </summary>
    public static void Visit(this HomeGame game, string name)
    {
        var (_, screen, code) = Screens.First(one => one.Name == name);
        game.Visit(screen, code);
    }

    /// <summary>
    /// Picks the route by screen: events go through their entrance, the party editor gets its quest
    /// beforehand, and the others enter with their code. An EnterScene that returns false fails the
    /// test at once, instead of leaving Arrive to wait.
    /// </summary>
    public static void Visit(this HomeGame game, SceneCodes screen, string code)
    {
        var quests = game.Get<QuestMasterModel>();
        switch (screen)
        {
            // The overload for events calls Arrive itself, so this case returns instead of
            // breaking out to a second one.
            case SceneCodes.EventMap or SceneCodes.AllOutBattleChallenge:
                game.Visit(game.Get<EventMasterModel>().GetEventMaster(code)!);
                return;
            // The code that was passed in is ignored here. The ranking opens with the first quest
            // marked IsDamageRanking in the damage challenge group that is open now, and First
            // throws if there is none.
            case SceneCodes.DamageRanking:
                var group = game.Get<RegularMasterModel>().GetOpenRegularDamageChallengeQuestGroupCode()!;
                code = quests.GetQuestMastersByGroupCode(group).First(static quest => quest.IsDamageRanking).Code;
                goto default;
            // LoadScene gets no code, so the quest has to be in the editor's model before the
            // scene loads.
            case SceneCodes.PartyEdit:
                game.Get<Tarvo.Model.PartyEdit.SceneModel>().SetQuestMaster(quests.GetQuestMaster(code)!);
                game.Get<Tarvo.Model.PartyEdit.SceneModel>().SetQuest(game.Get<QuestModel>().GetQuestByCode(code));
                game.Wait(game.Scenes.LoadScene(screen));
                break;
            default:
                Assert.True(game.Wait(game.Scenes.EnterScene(screen, code)), $"The way to {screen} {code} is shut.");
                break;
        }
        game.Arrive($"{screen} {code}");
    }

    /// <summary>
    /// Opens an event through EventEntranceModel, which chooses the scene from the master, and
    /// names the event if the wait fails.
    /// </summary>
    public static void Visit(this HomeGame game, EventMaster one)
    {
        game.Wait(game.Get<EventEntranceModel>().Open(game.Scenes, one));
        game.Arrive(one.Name);
    }

    /// <summary>Waits for the screen, and skips the story before it if there is one.</summary>
    static void Arrive(this HomeGame game, string what)
    {
        // The condition also acts: while a story is on, each round taps a free skip label, lets .4
        // seconds pass and returns false, so the next round looks again. If that tap brings up
        // another skip label, it is tapped in turn. The wait ends when nothing is loading and the
        // active scene is not the story.
        game.Until(
            () =>
            {
                if (game.Scenes is not { IsLoading: false, EndPreTransitionAnimation: true } || SceneLoadingManager.IsLoading)
                    return false;
                if (game.Scenes.ActiveSceneCode != nameof(SceneCodes.Scenario))
                    return true;
                if (
                    game.Labels().LastOrDefault(label => label.Text is "スキップする" or "スキップ" && game.IsFree(label.Object)) is
                    { } skip
                )
                    game.Tap(skip.Object);
                game.Run(.4);
                return false;
            },
            what
        );
        game.Rest();
    }

    /// <summary>Waits until the screen is idle, and closes everything that has opened over it.</summary>
    public static void Rest(this HomeGame game)
    {
        game.Settle();
        game.Idle();
        // Each round presses Escape once. If a dialog is still open after twelve presses, the test
        // fails with the texts on screen instead of looping forever.
        for (var press = 0; game.Dialogs.IsShowAnyDialog(); press++)
        {
            Assert.True(press < 12, "These dialogs don't close: " + string.Join(" | ", game.Texts()));
            game.Press(Key.Escape);
            game.Idle();
        }
    }

    /// <summary>
    /// Escape stands for the back button. The short run lets the return begin before Rest waits for
    /// it and closes what opens on arrival.
    /// </summary>
    public static void GoBack(this HomeGame game)
    {
        game.Press(Key.Escape);
        game.Run(.3);
        game.Rest();
    }

    /// <summary>Everything that the player sees and hears, and the input that the screen handles.</summary>
    public static List<string> Notes(this HomeGame game)
    {
        // The state of the back and help buttons is noted as well, since a handler left over from
        // another screen need not change any text or picture.
        var frame = game.Get<SharedSceneModel>();
        var parts = game.Stage.Scenes.Loaded.Append(game.Stage.Scenes.Kept).SelectMany(static scene => scene.Roots).ToList();
        List<string> notes =
        [
            $"screen {game.Scenes.ActiveSceneCode}, music {game.Get<BGMPlayer>().CurrentBGMAssetName}",
            $"back {frame.BackButtonAction is not null} {frame.ExecuteBaseBackButtonAction} {frame.CantUseBackButton} {frame.CanUseSceneBackKey}",
            $"help {frame.HelpButtonAction is not null}",
        ];
        // The guide says something else each time.
        notes.AddRange(
            game.Labels()
                .Where(static label => label.Object.GetInParents<NavigatorPresenter>() is null)
                .Select(static label => "text " + Clock().Replace(label.Text.ReplaceLineEndings("/"), "…"))
        );
        // An image without a sprite, or one that its canvas groups fade to .01 or less, gives no
        // line. The parent's name tells apart equal sprites in different places.
        notes.AddRange(
            parts
                .SelectMany(static root => root.GetAllInChildren<Image>())
                .Where(static image => image.IsLive && image.Sprite is not null && CanvasGroup.AlphaAt(image.Object) > .01f)
                .Select(static image =>
                    $"picture {image.Sprite!.Name} at {image.Object.Parent?.Name}{(image.GrayOut != default ? ", gray" : "")}"
                )
        );
        // Only locked buttons are listed. One that becomes usable shows up in Differences as a
        // missing line.
        notes.AddRange(
            parts
                .SelectMany(static root => root.GetAllInChildren<CustomButton>())
                .Where(static button => button is { IsLive: true, Interactable: false })
                .Select(static button => $"locked {button.Object.Parent?.Name}/{button.Object.Name}")
        );
        return notes;
    }

    /// <summary>A line for each note that only one of the two has.</summary>
    public static IEnumerable<string> Differences(string place, List<string> expected, List<string> actual)
    {
        // Works on copies, so the caller can use its lists again. Remove takes out one equal note
        // at a time, so order doesn't matter but number does: expected a, a, b against actual a, c
        // gives "no a", "no b" and "now c".
        var (missing, surplus) = (expected.ToList(), actual.ToList());
        foreach (var note in actual)
            missing.Remove(note);
        foreach (var note in expected)
            surplus.Remove(note);
        return missing.Select(note => $"{place}: no {note}").Concat(surplus.Select(note => $"{place}: now {note}"));
    }

    /// <summary>
    /// Shows at most the first 40 differences, though a single one is enough to fail.
    /// </summary>
    public static void AssertNone(IReadOnlyCollection<string> differences) =>
        Assert.True(differences.Count == 0, string.Join("\n", differences.Take(40)));

    /// <summary>
    /// Matches times that run on between two looks, such as "12:34:56" or "あと 3日", which Notes
    /// replaces with "…". "3時間20分" is two matches and becomes "……".
    /// </summary>
    [GeneratedRegex(@"\d+(:\d+)+|(あと ?)?\d+(日|時間|分|秒)")]
    private static partial Regex Clock();
}
