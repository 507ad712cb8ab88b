using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View;

namespace Tarvo.Client.Tests.Units;

/// <summary>A veteran on the unit screen, with the first hero selected.</summary>
sealed class UnitScreen : IDisposable
{
    public static readonly string Hero = Codes.Unit(1);

    readonly string _hero;

    /// <param name="given">Changes the player before the game begins.</param>
    /// <param name="growth">How far the hero has grown.</param>
    /// <param name="hero">The hero's code; null for the first one.</param>
    /// <param name="address">A relay in front of the server.</param>
    public UnitScreen(
        ServerFixture server,
        Action<PlayerState>? given = null,
        Func<UnitGrowth, UnitGrowth>? growth = null,
        string? hero = null,
        string? address = null
    )
    {
        _hero = hero ?? Hero;
        Game = HomeGame.OfVeteran(
            server,
            player =>
            {
                var units = player.Get<UnitsSection>().Units;
                if (units.Find(unit => unit.UnitCode == _hero) is not { } chosen)
                    units.Add(chosen = UnitRules.Create(server.World, player.NextUnitID(), player.ID, _hero));
                (growth?.Invoke(UnitGrowth.Of(chosen)) ?? UnitGrowth.Of(chosen)).Apply(server.World, chosen);
                if (chosen.BondLevel >= 0)
                    player.Win(server.World, BondContent.QuestOf(_hero));
                given?.Invoke(player);
            },
            address
        );
        State.SetFirstSelectUnit(Game.Get<UnitModel>().GetUnitByCode(_hero), showReverseLookUpDialog: false);
        Game.Wait(Game.Scenes.LoadScene(Mirel.MVRP.SceneCodes.UnitList));
        Game.Settle();
        Game.Idle();
    }

    public HomeGame Game { get; }
    public Model.UnitList.SceneModel State => Game.Get<Model.UnitList.SceneModel>();
    public UnitDTO Selected => State.SelectedUnit!;

    public UnitGrowth OnServer()
    {
        UnitGrowth? growth = null;
        Game.OnServer(player => growth = UnitGrowth.Of(player.Get<UnitsSection>().Units.First(unit => unit.UnitCode == _hero)));
        return growth!;
    }

    /// <summary>Presses a menu's button, and waits until the animation has ended.</summary>
    /// <param name="pictureAt">Seconds into the animation.</param>
    public void Grow(string button, string picture, double pictureAt = .5)
    {
        Game.Tap(button);
        Game.Until(() => State.NowEnhancing, "the step");
        Game.Run(pictureAt);
        Game.Save(picture);
        Game.Until(() => !State.NowEnhancing, "the end of the show");
        Game.Run(.5);
    }

    public void TapNamed(string name) => Tap(All<Control>().First(control => control.Object.Name == name).Object);

    /// <summary>Taps the first material of the topmost menu or dialog.</summary>
    public void TapMaterial() =>
        Tap(All<MaterialSlotView>().Last(slot => slot.Object.Parent!.Children.First(child => child.ActiveSelf) == slot.Object).Object);

    public void ChooseAnother() =>
        Tap(All<Presenter.UnitList.UnitCellPresenter>().First(cell => !cell.EqualUnitByDTO(Selected) && IsWhollySeen(cell)).Object);

    static bool IsWhollySeen(Component cell) =>
        Math.Abs(cell.Place.Position.Y - cell.Object.GetInParents<ScrollView>()!.Place.Position.Y) < 250;

    public IEnumerable<T> All<T>()
        where T : class => Game.Stage.Scenes.Active.Roots.SelectMany(root => root.GetAllInChildren<T>());

    void Tap(SceneObject thing)
    {
        Game.Tap(thing);
        Game.Idle();
    }

    public void Back()
    {
        Game.Press(Key.Escape);
        Game.Idle();
    }

    /// <summary>Closes the server's message that the player lacks something.</summary>
    public void CloseRefusal()
    {
        Game.UntilSeen("足りません");
        Game.Run(.5);
        Game.TapThrough("OK");
        Game.Settle();
    }

    public bool SeesToast(string button, string toast)
    {
        Game.Tap(button);
        Game.Run(.3);
        var isSeen = Game.Sees(toast);
        Game.Run(1);
        return isSeen;
    }

    public void Dispose() => Game.Dispose();
}
