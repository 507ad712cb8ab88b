/*
 * Checks the catalog that ties scene codes, dialogs, parts and popups to what opens them. The
 * first test walks the enums and the shared slots and gathers whatever has no registration; the
 * second shows that a claim can't be made twice. The last one gives a screen an entry check that
 * the test answers by hand, and looks at the game before and after the answer.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter;
using Tarvo.Shared;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;
using PopupKind = Tarvo.Data.DTO.HomePopupDTO.PopupKindEnum;

namespace Tarvo.Client.Tests.Shared;

public sealed class ScreenCatalogTests
{
    /// <summary>
    /// An entry check under the test's control. Knock notes the code and hands out the same
    /// unfinished task, so entering hangs until the test sets a result or an exception on Opens.
    /// </summary>
    sealed class Door
    {
        public readonly TaskCompletionSource<bool> Opens = new();
        public readonly List<string> Codes = [];

        public Task<bool> Knock(string code)
        {
            Codes.Add(code);
            return Opens.Task;
        }
    }

    [Fact]
    public void Every_screen_dialog_popup_and_badge_is_registered()
    {
        using var game = new HeadlessGame();
        ClientStart.Prepare();
        var catalog = ScreenCatalog.Current;
        // The home screen shows these two without a registered dialog.
        PopupKind[] withoutDialog = [PopupKind.None, PopupKind.Notification, PopupKind.ExpiringBattlePass];
        // Unused codes that only keep their numbers.
        SceneCodes[] withoutScreen = [SceneCodes.ElementQuest, SceneCodes.AssetTest];
        // Gaps are gathered as lines such as "screen Shop", so that one failed run names them all
        // instead of stopping at the first.
        string[] missing =
        [
            .. Enum.GetValues<SceneCodes>()
                .Except(withoutScreen)
                .Where(code => catalog.PlanOf(code) is null)
                .Select(code => $"screen {code}"),
            .. Slots(typeof(SharedDialogs)).Where(slot => catalog.Find<ObjectTemplate>(slot) is null).Select(slot => $"dialog {slot.Name}"),
            .. Slots(typeof(SharedParts)).Where(slot => catalog.Find<ObjectTemplate>(slot) is null).Select(slot => $"part {slot.Name}"),
            .. Enum.GetValues<PopupKind>()
                .Except(withoutDialog)
                .Where(kind => catalog.PopupOf(kind) is null)
                .Select(kind => $"popup {kind}"),
            .. Enum.GetValues<BadgeType>()
                .Where(type => type != BadgeType.None && BadgeRules.Of(type) is null)
                .Select(type => $"badge {type}"),
        ];
        Assert.True(missing.Length == 0, "Nobody has registered:\n" + string.Join('\n', missing));

        // The holders' properties are static, hence GetValue(null). The template in a slot serves
        // as the key under which the catalog is searched.
        static IEnumerable<ObjectTemplate> Slots(System.Type holder) =>
            holder.GetProperties().Select(slot => (ObjectTemplate)slot.GetValue(null)!);
    }

    [Fact]
    public void Two_features_cannot_claim_the_same_thing()
    {
        using var game = new HeadlessGame();
        ClientStart.Prepare();
        // Prepare has already registered Home and the menu, so a second claim throws at
        // registration and not when the screen is opened.
        Assert.Throws<ArgumentException>(() => ScreenCatalog.Current.Screen(SceneCodes.Home));
        Assert.Throws<ArgumentException>(() => ScreenCatalog.Current.Dialog(SharedDialogs.Menu, ObjectTemplate.Of<EmptyPage>()));
    }

    /// <summary>
    /// The check's answer decides: true enters, false stays on Home without an exception, and null
    /// stands for a check that fails, which also stays on Home but hands the exception to the
    /// caller.
    /// </summary>
    [Theory]
    [InlineData(true, "AssetTest")]
    [InlineData(false, "Home")]
    [InlineData(null, "Home")]
    public void A_screen_is_entered_once_it_is_ready_and_the_previous_one_is_held_until_then(bool? opens, string reached)
    {
        var plan = new ScreenPlan(SceneCodes.AssetTest, []).OnEnter<Door>(static (door, code) => door.Knock(code));
        using var game = new ClientGame(SceneCodes.Home, isPlain: true, register: catalog => catalog.Replace(plan.Code, plan));
        var door = game.Get<Door>();
        var entering = game.Scenes.EnterScene(SceneCodes.AssetTest, "first");
        // This request comes while the first waits at the door. It is dropped before it knocks, so
        // Codes holds only "first".
        game.Scenes.EnterScene(SceneCodes.AssetTest, "second").Forget();
        game.Run(1);
        Assert.Equal(["first"], door.Codes);
        // After a second without an answer the old screen is still active, under the loading
        // overlay.
        Assert.Equal("Home", game.Scenes.ActiveSceneCode);
        Assert.True(OverlayLoadingManager.IsShown);

        if (opens is { } answer)
            door.Opens.SetResult(answer);
        else
            door.Opens.SetException(new IOException());
        // Until only watches for completion. Wait would rethrow the failure of the null case
        // before the checks below.
        game.Until(() => entering.IsCompleted);
        game.Settle();
        Assert.Equal(opens is null, entering.Exception is not null);
        Assert.Equal(reached, game.Scenes.ActiveSceneCode);
        // The overlay has to go in all three cases; left behind after a refusal or a failure, it
        // would cover Home.
        Assert.False(OverlayLoadingManager.IsShown);
    }
}
