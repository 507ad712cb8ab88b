/*
 * Turns the JSON arguments of a named template into a scene object. Register ties each name to a
 * recipe, and the recipes read their arguments through Text, Number and Value, which put a default
 * in place of what is missing. Figures, effects and backdrops are assembled here, while the other
 * recipes hand the values they have read to classes of their own. Figures are painted on
 * background threads after their object has been returned, through a scheduler that all of them
 * share.
 */
using System.Numerics;
using System.Text.Json;
using Tarvo.Art;
using Tarvo.View;
using Tarvo.View.Home;

namespace Tarvo.Shared;

/// <summary>
/// The recipes that build the templates of downloaded content. All are in UI units, with the pivot at the feet for figures and in the
/// centre for the rest. To place one in the world, scale its parent. A feature replaces a recipe by registering its own.
/// </summary>
public static class GameTemplates
{
    const float PersonHeight = 160;
    const float CreatureHeight = 150;

    /// <summary>A battle loads some twenty figures at once. Painting them mustn't keep the thread pool from the connections.</summary>
    static readonly TaskScheduler _painters = new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, 2).ConcurrentScheduler;

    public static void Register()
    {
        TemplateRecipes.Register("figure", Figure);
        TemplateRecipes.Register("effect", static a => Effect(Text(a, "name")));
        TemplateRecipes.Register("backdrop", static a => Backdrop(Value(a, "land", Land.Meadow), Number(a, "seed")));
        TemplateRecipes.Register("battle_ground", static a => BattleGround(Value(a, "land", Land.Meadow), Number(a, "seed")));
        TemplateRecipes.Register("home_scenery", static a => new HomeScenery(Value(a, "land", Land.Meadow), Number(a, "seed")).Object);
        TemplateRecipes.Register("quest_map", static a => QuestMapLayout.Make(Text(a, "quest_group_code"), Value(a, "land", Land.Meadow)));
        TemplateRecipes.Register("boss_map", static a => ExBossMapLayout.Make(Text(a, "quest_group_code")));
        TemplateRecipes.Register("boss_lair", static a => BossLair.Make(Subject(a), Number(a, "difficulty")));
        TemplateRecipes.Register("event_map", static a =>
            EventMapLayout.Make(Text(a, "event_code"), Text(a, "quest_group_code"), Subject(a))
        );
        TemplateRecipes.Register("fortune_slip", static _ => new Presenter.Home.FortuneSlipButtonPresenter().Object);
        TemplateRecipes.Register("title", static a => new View.Title.TitleBackground(Value(a, "land", Land.Night)).Object);
        TemplateRecipes.Register("lot_chest", static a => LotChest.Make(Value(a, "rarity", Rarity.R)));
        TemplateRecipes.Register("picture", static a =>
            new LoadedPicture(Text(a, "image"), Number(a, "width"), Number(a, "height")).Named("Picture")
        );
        // The livery is read here because Subject doesn't read it; the with expression sets it on
        // a copy.
        TemplateRecipes.Register("curtain", static a => Curtains.Sheet(Subject(a) with { Livery = Text(a, "livery") }, Text(a, "title")));
        TemplateRecipes.Register("logo_entrance", static a => Curtains.Logo(Text(a, "image")));
        TemplateRecipes.Register("tower_air", static a => new TowerAir(Value(a, "land", Land.Night)).Object);
        TemplateRecipes.Register("clouds", static _ => Curtains.Clouds());
        TemplateRecipes.Register("seal", static a =>
            new TurningSeal(Text(a, "front"), Text(a, "back"), Value(a, "rarity", Rarity.R)).Named("Seal")
        );
        TemplateRecipes.Register("login_bonus", static a => LoginBonusBoard.Make(Subject(a), Text(a, "title"), Number(a, "days")));
        // The comparison is exact, so a missing look, or "Special" with a capital, gives the
        // ordinary box.
        TemplateRecipes.Register("gacha_box", static a => GiftBox.Make(Text(a, "look") == "special"));
        TemplateRecipes.Register("fireworks_box", static a => Fireworks.Box(Text(a, "look") == "special"));
        TemplateRecipes.Register("fireworks_line_up", static _ => Fireworks.LineUp());
        TemplateRecipes.Register("fireworks_sky", static _ => Fireworks.Sky());
        TemplateRecipes.Register("seal_ground", static a => new SealGround(Value(a, "element", Element.None)).Named("SealGround"));
    }

    static SceneObject Figure(JsonElement arguments) => Figure(Subject(arguments));

    /// <summary>
    /// Weapon and creature stay null when their text is missing or matches no name, so that "not
    /// given" differs from a named value. The other arguments fall back to a fixed value: without
    /// any, the subject is a person with seed 0, no element and the meadow as its land.
    /// </summary>
    static ArtSubject Subject(JsonElement arguments) =>
        new(Number(arguments, "seed"), Value(arguments, "element", Element.None), default)
        {
            Being = Value(arguments, "being", Being.Person),
            Weapon = Enum.TryParse<Weapon>(Text(arguments, "weapon"), out var weapon) ? weapon : null,
            Look = Text(arguments, "look"),
            CreatureKind = Enum.TryParse<CreatureKind>(Text(arguments, "creature"), out var kind) ? kind : null,
            Land = Value(arguments, "land", Land.Meadow),
        };

    /// <summary>
    /// Only the drawing and the height depend on the kind of being; the private overload builds the
    /// same object tree for both.
    /// </summary>
    public static SceneObject Figure(ArtSubject who) =>
        who.Being == Being.Creature
            ? Figure(new LiveFigure(who.Creature, CreatureHeight), who.Element)
            : Figure(new LiveFigure(who.Figure, PersonHeight), who.Element);

    /// <summary>Builds a figure with the children that its controller looks for: a glow for effects, and its own effects.</summary>
    static SceneObject Figure(LiveFigure figure, Element element)
    {
        // Read before the task starts, so that the picture is painted for the sharpness at the
        // time of the request, however long it waits in the queue.
        var zoom = Sharpness.Current;
        // Isn't awaited: the figure's object is returned at once, perhaps before its painting has
        // begun. The scheduler runs two of these tasks at a time; with twenty figures, the other
        // eighteen wait without occupying a thread.
        Task.Factory.StartNew(() => figure.Prepare(zoom), CancellationToken.None, TaskCreationOptions.None, _painters).Forget();
        // Children are found by name, so renaming or regrouping these, or "instance" below, breaks
        // the lookup.
        var unique = new SceneObject("unique_effect_move").Put(new SceneObject("unique_effect"));
        var root = new Character(new FigureArt(figure)) { TakesHits = false }
            .Named("Figure")
            .With(new ArtKeeper())
            .Put(
                unique,
                new Character(new GlowArt(element.Hue(), figure.Height / 2)) { TakesHits = false }
                    .Named("instance")
                    .With(new ArtKeeper())
            );
        // Puts the origin at the middle of the lower edge, so that figures of different heights
        // stand on the same ground.
        root.Place.Pivot = new Vector2(.5f, 0);
        // The box follows from the height alone: a person of 160 gets 112 by 160, a creature of
        // 150 gets 105 by 150.
        root.Place.Sized(figure.Height * .7f, figure.Height);
        return root;
    }

    /// <summary>Builds a battle effect. Its child "anim" plays it and calls PlaySE, PlayDamage and Transition on the way.</summary>
    internal static SceneObject Effect(string name)
    {
        // The length, the moment of the hit and the looping come from the effect itself, so the
        // clip's events keep in step with its picture. Transition is placed as a share of the
        // length: an effect of length 2 calls it at 1.8.
        var effect = LiveEffect.Of(name);
        var clip = new Clip("Play", effect.Length, effect.Loops)
            .Event(0, "PlaySE")
            .Event(effect.Hit, "PlayDamage")
            .Event(effect.Length * .9f, "Transition");
        // The animator sits on the same child as the picture, and its graph has a single state,
        // which plays the clip.
        return new SceneObject(name).Put(
            new EffectPicture(effect).Named("anim").With(new Animator(AnimatorGraph.Of(new AnimatorState("Play", clip))))
        );
    }

    /// <summary>A backdrop whose floor reaches behind the back row, with the landmark visible between the two sides.</summary>
    internal static SceneObject BattleGround(Land land, int seed) => Backdrop(land, seed, .55f, View.Battle.BGView.Horizon, .74f);

    /// <summary>
    /// The defaults serve the plain "backdrop" recipe; BattleGround passes its own focus, ground
    /// and size.
    /// </summary>
    internal static SceneObject Backdrop(Land land, int seed, float focus = .24f, float ground = .6f, float size = .9f)
    {
        var root = Ui.Layer("Backdrop", Ui.Backdrop(land, seed, focus, ground, size));
        root.Place.SizeDelta = Vector2.Zero;
        return root;
    }

    /// <summary>
    /// Gives "" for a missing name or a value that isn't a string. The kind is checked first
    /// because TryGetProperty throws on anything but an object; thanks to that, a template can also
    /// be requested without arguments.
    /// </summary>
    static string Text(JsonElement arguments, string name) =>
        arguments.ValueKind == JsonValueKind.Object
        && arguments.TryGetProperty(name, out var value)
        && value.ValueKind == JsonValueKind.String
            ? value.GetString()!
            : "";

    /// <summary>
    /// Gives 0 for a missing name and for a number that is no 32-bit integer, such as 1.5, so
    /// callers can't tell these from a real 0.
    /// </summary>
    static int Number(JsonElement arguments, string name) =>
        arguments.ValueKind == JsonValueKind.Object && arguments.TryGetProperty(name, out var value) && value.TryGetInt32(out var number)
            ? number
            : 0;

    /// <summary>
    /// Land isn't parsed as an enum: a text converts to it directly. This overload therefore takes
    /// the calls for lands, and only an empty or missing text leads to the default; other words are
    /// passed on unchecked.
    /// </summary>
    static Land Value(JsonElement arguments, string name, Land otherwise) =>
        Text(arguments, name) is { Length: > 0 } words ? words : otherwise;

    /// <summary>
    /// Names must match in case: "white" isn't Element.White and gives the default. TryParse also
    /// accepts digits, even for a value that the enum doesn't define.
    /// </summary>
    static T Value<T>(JsonElement arguments, string name, T otherwise)
        where T : struct, Enum => Enum.TryParse<T>(Text(arguments, name), out var value) ? value : otherwise;
}
