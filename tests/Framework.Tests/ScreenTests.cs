/*
 * Runs the screen, dialog and toast managers in a HeadlessGame and checks the order in which
 * things happen. The constructor registers groups and scenes, opens Home and clears the log, so a
 * test starts on Home with an empty _told. Fake screens, dialogs and toasts write to that list,
 * and the tests move time on through _game before they compare it. Loading flags, the list of view
 * components and the toast queue are reached through static members, so the tests don't run in
 * parallel.
 */
using Mirel.Engine;
using Mirel.Interface;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Mirel.MVRP.Interface;
using Mirel.MVRP.Model;
using Mirel.MVRP.Shared;
using Mirel.MVRP.View;
using Button = Mirel.MVRP.Data.DialogData.ButtonMode;

[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Mirel.Framework.Tests;

/// <summary>A small game: Home, Shop and ItemList form one group, Title and Battle have their own.</summary>
public sealed class ScreenTests : IDisposable
{
    readonly HeadlessGame _game = new();
    readonly List<string> _told = [];
    readonly SceneSetting _setting;

    /// <summary>
    /// Stands on each screen and logs the steps of its change. Object.Name is read at each step, so
    /// the name that a copy gets after its creation is the one in the log.
    /// </summary>
    sealed class Probe(List<string> told)
        : Component,
            IViewComponentPrevHideTransition,
            IViewComponentPrevShowTransition,
            IViewComponentAfterShowTransition
    {
        public Func<Task>? Prepared,
            Shown;

        protected override void OnDisabled() => told.Add($"{Object.Name} ends");

        public Task PrevHideTransition() => Tell("hides");

        public async Task PrevShowTransition()
        {
            // Logged before Prepared is awaited, so "shows" tells that preparation has begun, not
            // that it is over.
            await Tell("shows");
            await (Prepared?.Invoke() ?? Task.CompletedTask);
        }

        public Task AfterShowTransition() => Shown?.Invoke() ?? Task.CompletedTask;

        Task Tell(string what)
        {
            told.Add($"{Object.Name} {what}");
            return Task.CompletedTask;
        }
    }

    /// <summary>
    /// Sits on each SceneManager for Gacha and leads to ItemList instead, passing on the wish about
    /// the history.
    /// </summary>
    sealed class Detour : PreLoadSceneScript
    {
        public override Task<(SceneCodes Code, bool AddHistory)> Run(SceneCodes currentSceneCode, bool addHistory) =>
            Task.FromResult((SceneCodes.ItemList, addHistory));
    }

    /// <summary>
    /// The groups and the loading scene must be registered before Home is loaded. The 30 frames let
    /// Home finish showing, and its own entries are then dropped from the log.
    /// </summary>
    public ScreenTests()
    {
        _setting = _game.Stage.Shared.Get<SceneSetting>();
        Add("Main", SceneCodes.Home, SceneCodes.Shop, SceneCodes.ItemList, SceneCodes.Gacha);
        Add("Title", SceneCodes.Title);
        Add("Battle", SceneCodes.Battle);
        _game.Stage.Scenes.Register(SceneLoadingManager.LOADING_SCENE_NAME, scene =>
        {
            var (canvas, loader) = (new Canvas { SortingOrder = 100 }, new SceneLoadingManager());
            loader.LoadingScreenCanvasGroup = loader.Object.Add<CanvasGroup>();
            canvas.Put(loader);
            scene.Place(canvas);
        });
        _game.Stage.Scenes.Load("Home");
        _game.Step(30);
        _told.Clear();
    }

    /// <summary>
    /// Both are read when a template creates its object, not when Add registers it, so a test can
    /// still set them after the constructor.
    /// </summary>
    Func<SceneCodes, Func<Task>?> _onShown = _ => null;
    Func<Task>? _onPrepared;

    /// <summary>
    /// Makes each code reachable in two ways: as a prefab to be swapped in within its group, and as
    /// a scene of its own that is loaded by name. Both use the same template, so the log looks
    /// alike.
    /// </summary>
    void Add(string group, params SceneCodes[] codes)
    {
        var scenes = new SceneGroup(group);
        _setting.SceneGroups.Add(scenes);
        foreach (var code in codes)
        {
            var template = new ObjectTemplate(code.ToString(), () =>
                new ViewComponent().With(new Probe(_told) { Prepared = _onPrepared, Shown = _onShown(code) }).Object
            );
            scenes.Scenes.Add(new() { Code = code.ToString(), UIPrefabs = [template] });
            _game.Stage.Scenes.Register(code.ToString(), scene =>
            {
                var canvas = new Canvas().With(new RegisterSceneParent(SceneManager.SceneParent.UICanvas));
                scene.Place(canvas);
                // A copy is named with "(Clone)" at its end, so it is renamed to what the log
                // expects.
                template.Copy(canvas).Name = code.ToString();
                scene.Place(new SceneManager().Put(new Detour { SceneCode = SceneCodes.Gacha }));
            });
        }
    }

    /// <summary>
    /// Looked up anew each time, because a change of group replaces the scene and the manager in
    /// it.
    /// </summary>
    SceneManager Manager => _game.Stage.Scenes.Loaded.Select(s => s.FindAny<SceneManager>()).First(m => m is not null)!;

    /// <summary>
    /// Waits for the change itself, then for the loading to end, then a second more for what still
    /// runs after both.
    /// </summary>
    void Go(SceneCodes code, bool addHistory = true, string value = "")
    {
        _game.Wait(Manager.LoadScene(code, addHistory, sceneValue: value));
        _game.Until(() => !SceneLoadingManager.IsLoading);
        _game.Run(1);
    }

    [Fact]
    public void Screens_of_a_group_swap_and_the_way_back_is_kept()
    {
        Go(SceneCodes.Shop, value: "from home");
        Assert.Equal(["Home hides", "Home ends", "Shop shows"], _told);
        Go(SceneCodes.ItemList);
        // The newest entry comes first, so index 1 is Home.
        Assert.Equal([SceneCodes.Shop, SceneCodes.Home], _setting.SceneHistories.Select(h => h.Code));
        Assert.Equal("from home", Manager.GetPrevSceneValue(1));
        _game.Wait(Manager.LoadPrevScene(1));
        _game.Run(1);
        // Going back to entry 1 skips Shop and drops both entries.
        Assert.Equal(("Home", 0), (Manager.ActiveSceneCode, _setting.SceneHistories.Count));
        Assert.Single(ViewComponentManager.ViewComponents);
    }

    [Fact]
    public void The_last_frame_stays_until_the_next_screen_is_prepared_but_not_for_long()
    {
        foreach (var isQuick in new[] { true, false })
        {
            var prepared = new TaskCompletionSource();
            _onPrepared = () => prepared.Task;
            // Not waited for, because the test has to look at the game while the change is still
            // under way.
            Manager.LoadScene(isQuick ? SceneCodes.Shop : SceneCodes.ItemList, true).Forget();
            _game.Run(.3);
            Assert.EndsWith("shows", _told[^1]);
            Assert.False(_game.Stage.NeedsDraw);
            if (isQuick)
                prepared.SetResult();
            // Once prepared, the screen is drawn within 0.05 seconds. An unprepared one is drawn
            // all the same by 0.8 seconds after the call.
            _game.Run(isQuick ? .05 : .5);
            Assert.True(_game.Stage.NeedsDraw);
            // In the quick round the result is already set, and SetResult would throw.
            prepared.TrySetResult();
            _game.Run(1);
        }
    }

    [Fact]
    public void Another_group_is_loaded_through_the_loading_scene()
    {
        Go(SceneCodes.Battle);
        Assert.Equal(["Battle"], _game.Stage.Scenes.Loaded.Select(s => s.Name));
        Assert.Equal("Battle", Manager.ActiveSceneCode);
        Assert.False(SceneManager.IsLoading);
        Go(SceneCodes.Battle);
        Assert.Equal(["Home hides", "Home ends", "Battle shows", "Battle hides", "Battle ends", "Battle shows"], _told);
    }

    [Fact]
    public void A_screen_can_forward_at_once_without_getting_stuck()
    {
        // Title asks for Battle from within its own AfterShowTransition, so the second load begins
        // before the first has got past that step.
        _onShown = code => code == SceneCodes.Title ? () => Manager.LoadScene(SceneCodes.Battle, false) : null;
        _game.Wait(Manager.LoadScene(SceneCodes.Title, false));
        _game.Until(() => _told.Contains("Battle shows") && !SceneLoadingManager.IsLoading);
        Assert.False(SceneManager.IsLoading);
        Assert.Equal(["Battle"], _game.Stage.Scenes.Loaded.Select(s => s.Name));
    }

    [Fact]
    public void A_script_redirects_a_change_and_exit_handlers_are_called_once()
    {
        Manager.AddSceneExitHandler(
            (code, _) =>
            {
                _told.Add("exit " + code);
                return Task.CompletedTask;
            }
        );
        Go(SceneCodes.Gacha);
        Assert.Equal("ItemList", Manager.ActiveSceneCode);
        Go(SceneCodes.Shop);
        // The handler is told the code that was asked for, Gacha, although Detour led to ItemList.
        Assert.Single(_told, t => t == "exit Gacha");
        Assert.Throws<InvalidOperationException>(() => _game.Wait(Manager.LoadScene(SceneCodes.Journey, true)));
    }

    [Fact]
    public void A_load_that_fails_half_way_takes_the_cover_away_and_is_reported()
    {
        var failed = "";
        void Note(string code, Exception error) => failed = code;
        SceneLoadingManager.Failed += Note;
        // Registering the name again replaces the scene from the constructor.
        _game.Stage.Scenes.Register("Battle", _ => throw new InvalidOperationException("broken"));
        // The failure doesn't come out of this wait but through Failed.
        _game.Wait(Manager.LoadScene(SceneCodes.Battle, false));
        _game.Until(() => !SceneLoadingManager.IsLoading);
        // The event is static and would otherwise keep the handler after this test.
        SceneLoadingManager.Failed -= Note;
        Assert.Equal("Battle", failed);
        Assert.False(SceneManager.IsLoading);
    }

    // --- parts, dialogs, toasts

    [Fact]
    public void A_component_slides_in_from_its_side_and_returns_to_its_place()
    {
        var child = new CanvasGroup();
        child.Place.At(100, 0);
        var view = new ViewComponent(
            new ComponentChild(child) { InMove = ComponentChild.MoveTo.Right, OutMove = ComponentChild.MoveTo.Right }
        );
        _game.Stage.Scenes.Active.Place(view.Put(child));
        var shown = view.ShowComponents();
        // The start is set within the call, before a frame has run: 10 to the left, at half size
        // and invisible.
        Assert.Equal((90f, 0.5f, 0f), (child.Place.AnchoredPosition.X, child.Place.LocalScale.X, child.Alpha));
        _game.Wait(shown);
        Assert.Equal((100f, 1f, 1f), (child.Place.AnchoredPosition.X, child.Place.LocalScale.X, child.Alpha));
        _game.Wait(view.HideComponents());
        Assert.Equal((110f, false), (child.Place.AnchoredPosition.X, child.BlocksHits));
        _game.Wait(view.ShowComponents());
        // Hiding left it at 110, so it must return to the place it had at first, or it would drift
        // with each round.
        Assert.Equal(100, child.Place.AnchoredPosition.X);
    }

    /// <summary>
    /// Has no animations and stays open until the manager hides it: Pressed only ends the wait for
    /// a button.
    /// </summary>
    sealed class Dialog(List<string> told) : Component, IDialogPresenter
    {
        public readonly TaskCompletionSource<Button> Pressed = new();

        public void Initialize(DialogData? data) => told.Add($"open {data?.TitleText}");

        public void ShowAnimation() { }

        public Task HideAnimation() => Task.CompletedTask;

        public Task<Button> WaitButton() => Pressed.Task;

        public void OnShowOverredLayer() => told.Add($"{Object.Name} covered");

        public void OnHideOverredLayer() => told.Add($"{Object.Name} free");
    }

    [Fact]
    public void Dialogs_stack_and_the_exclusive_layer_refuses_a_second()
    {
        var (manager, canvas) = (new DialogManager(), new Canvas());
        foreach (var type in Enum.GetValues<DialogManager.DialogLayerTypes>())
        {
            var (parent, background) = (new SceneObject(), new CanvasGroup { Alpha = 0, BlocksHits = false });
            canvas.Put(background, parent);
            manager.DialogLayers.Add(new(type, parent, background));
        }
        _game.Stage.Scenes.Active.Place(canvas.With(manager));
        var template = new ObjectTemplate("Dialog", () => new Dialog(_told).Object);
        var first = manager.Show(new DialogData { TitleText = "A" }, template, overrideDialogName: "A");
        manager.Show(new DialogData { TitleText = "B" }, template, DialogManager.DialogLayerTypes.ALL_OVERRED, overrideDialogName: "B");
        var refused = _game.Wait(manager.Show(null, template, DialogManager.DialogLayerTypes.ALL_OVERRED));
        // The refused dialog isn't even opened: the log below has no entry for it.
        Assert.Equal((null, Button.BUNDLE_DENY), refused);
        var third = manager.Show(new DialogData { TitleText = "C" }, template, overrideDialogName: "C");
        // C opens on the same layer as A but covers B as well, while A, already covered, isn't
        // told again.
        Assert.Equal(["open A", "A covered", "open B", "B covered", "open C"], _told);

        _told.Clear();
        foreach (var dialog in manager.AllDisplayDialogs)
            dialog.Get<Dialog>()!.Pressed.TrySetResult(Button.YES);
        var (open, button) = _game.Wait(third);
        Assert.True(button.IsAdmit() && !Button.CLOSE_FROM_OUTSIDE.IsAdmit() && !Button.CLOSE_FROM_OUTSIDE.IsDeny());
        _game.Wait(manager.HideAsync(open));
        Assert.Equal(["A free"], _told);
        // A is still open in this layer, so its background keeps blocking.
        Assert.True(manager.DialogLayers[0].BackGroundImageCanvasGroup.BlocksHits);
        _game.Wait(manager.HideAsync(_game.Wait(first).Dialog));
        Assert.False(manager.DialogLayers[0].BackGroundImageCanvasGroup.BlocksHits);

        // A dialog that closes as soon as it has opened doesn't darken the screen.
        manager.Show(null, template).Forget();
        manager.Hide(manager.AllDisplayDialogs[0]);
        _game.Step(2);
        Assert.Equal(0, manager.DialogLayers[0].BackGroundImageCanvasGroup.Alpha);
    }

    sealed class Toast(List<string> told) : Component, IToastPresenter
    {
        public void Initialize(ToastModel toastModel, int index, Action<int> callback)
        {
            told.Add(toastModel.Description);
            // A "lost" toast never calls back, which leaves the manager waiting until its object
            // is destroyed.
            if (toastModel.Description != "lost")
                Run(index, callback).Forget();
        }

        async Task Run(int index, Action<int> callback)
        {
            await Wait.NextFrame();
            callback(index);
            Object.Destroy();
        }
    }

    [Fact]
    public void Toasts_appear_one_by_one_a_callers_second_is_merged_and_a_lost_one_blocks_none()
    {
        var manager = new StaticToastManager();
        manager.ToastPrefabList[StaticToastManager.ToastType.SingleTextInformation] = new("Toast", () => new Toast(_told).Object);
        _game.Stage.Scenes.Active.Place(manager);
        ToastModel[] models =
        [
            new() { Description = "a", CallObjectID = 7 },
            new() { Description = "b", CallObjectID = 7 },
            new() { Description = "lost" },
            new() { Description = "c" },
        ];
        StaticToastManager.ShowToast(StaticToastManager.ToastType.SingleTextInformation, models);
        Assert.Equal(["a"], _told);
        _game.Step(4);
        // "b" shares its CallObjectID with "a" and is dropped, and "c" waits behind "lost".
        Assert.Equal(["a", "lost"], _told);
        _game.Stage.Scenes.Find("Toast(Clone)")!.Destroy();
        _game.Step(4);
        Assert.Equal(["a", "lost", "c"], _told);
        Assert.Equal(0, manager.Count);
    }

    public void Dispose() => _game.Dispose();
}
