/*
 * Steps a small game by hand to check when a ChipController calls back, fades and drops effects.
 * The constructor of FigureTests puts the controller on a puppet, shows it and only then
 * initialises it, so each test starts with a figure that is ready to play. TemplateTests goes the
 * other way round: it takes the templates from the server's artworks, builds one of each sort on a
 * client stage and expects no error in the log.
 */
using Mirel.Engine;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Shared;

namespace Tarvo.Client.Tests;

public sealed class FigureTests : GameTest
{
    /// <summary>A figure with two motions: "wait", and "hit", which lasts half a second and says two words.</summary>
    sealed class Puppet : ICharacterArt
    {
        public IReadOnlyList<Mirel.Engine.Motion> Motions { get; } =
        [new("wait", 1, true), new("hit", .5f) { Words = [new(.2f, "PlaySe,se_hit"), new(.3f, "PlayEffect")] }];

        public Mirel.Engine.Motion? Find(string name) => Motions.FirstOrDefault(m => m.Name == name);

        public void Draw(SkiaSharp.SKCanvas canvas, Mirel.Engine.Motion motion, float time, SkiaSharp.SKPaint? paint) { }

        public SkiaSharp.SKRect Bounds => default;

        public void Dispose() { }
    }

    readonly ChipController _chip = new();

    public FigureTests()
    {
        AddressableLoader.I = PaintedAssets.Shared;
        var figure = new Character(new Puppet()).Put(new SceneObject("instance"));
        figure.Object.Add(_chip);
        Show(figure);
        _chip.Initialize();
    }

    [Fact]
    public void Waiting_for_a_motion_that_the_figure_lacks_ends_at_once()
    {
        var ended = 0;
        // The puppet knows only "wait" and "hit". The callback still has to come, and just once,
        // because a caller that waits for the end of a missing motion would otherwise wait for
        // ever.
        _chip.Play("dance", playEndCallback: () => ended++);
        Game.Step(2);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void A_motion_started_at_the_end_of_another_reports_its_own_end()
    {
        var told = new List<string>();
        // The second Play runs inside the end callback of the first. If the controller cleared its
        // callback after calling it, rather than before, it would wipe out the new one and
        // "second" would be missing. Two motions of .5 seconds fit into the 1.2 that are run.
        _chip.Play("hit", playEndCallback: () =>
        {
            told.Add("first");
            _chip.Play("hit", playEndCallback: () => told.Add("second"));
        });
        Game.Run(1.2);
        Assert.Equal(["first", "second"], told);
    }

    [Fact]
    public void Words_of_a_motion_are_sent_once_and_the_remaining_ones_at_its_end()
    {
        var told = new List<string>();
        _chip.AddUserDataCallback("PlayEffect", told.Add);
        // No word of the motion has this name, so the callback can be called only by the end of
        // the motion. After .4 seconds both words, at .2 and .3, have been sent; after .7 the
        // motion, which lasts .5, is over.
        _chip.AddUserDataCallback("Never", _ => told.Add("at the end"));
        _chip.Play("hit");
        Game.Run(.4);
        Assert.Equal(["PlayEffect"], told);
        Assert.True(_chip.seAudioSource.IsPlaying);
        Game.Run(.3);
        Assert.Equal(["PlayEffect", "at the end"], told);
        // The test adds no callback for "PlaySe", yet its sound plays: it is the controller's own,
        // and has to outlive the end of a motion.
        Assert.True(_chip.HasUserDataCallback("PlaySe"));
    }

    /// <summary>
    /// Halfway through one second the alpha is .5, give or take .05. Zero takes effect almost at
    /// once, and a negative time is accepted too, with the figure gone after .3 seconds at the
    /// latest.
    /// </summary>
    [Theory]
    [InlineData(0, .04, 0)]
    [InlineData(1, .5, .5)]
    [InlineData(-1, .3, 0)]
    public void Fading_out_takes_the_requested_time(float seconds, double after, float alpha)
    {
        _chip.StartFadeOut(seconds);
        Game.Run(after);
        Assert.Equal(alpha, _chip.color.Alpha, .05f);
    }

    [Fact]
    public void Of_two_effects_with_one_name_the_older_ends_first()
    {
        var template = new ObjectTemplate("Poison", static () => new SceneObject());
        var (first, second) = (_chip.CreateInstanceEffect(template, "POISON")!, _chip.CreateInstanceEffect(template, "POISON")!);
        _chip.RemoveInstanceEffect("POISON");
        Game.Step();
        Assert.Equal((true, false), (first.IsGone, second.IsGone));
        // After clearing, no effect is left under the name, and removing it once more has to pass
        // without an exception.
        _chip.ClearInstanceEffect();
        _chip.RemoveInstanceEffect("POISON");
        Game.Step();
        Assert.True(second.IsGone);
    }
}

/// <summary>The client can build every template that the server lists.</summary>
public sealed class TemplateTests(ServerFixture server)
{
    [Fact]
    public void Every_template_of_the_world_can_be_built()
    {
        using var game = new Home.HomeGame(server);
        var book = new AssetBook();
        foreach (var artwork in server.Get<IEnumerable<IArtwork>>())
            artwork.List(book, server.Get<GameWorld>());
        // One for each label and address prefix is enough: the others differ only in their numbers.
        var templates = book
            .All.Where(a => a.Type == "template")
            .DistinctBy(a => a.Labels[0] + a.Address.TrimEnd("0123456789".ToCharArray())[..5]);
        var names = new List<string>();
        // The range in the key above throws if fewer than five characters are left once the
        // closing digits are trimmed, so addresses of templates have to be at least that long.
        foreach (var asset in templates)
        {
            TemplateRecipes.Read(asset.Address, asset.Make().Single().Data).Copy(game.Stage.Scenes.Find("UICanvas")).Destroy();
            // A step after each copy lets work that waits for the next frame run and log its
            // errors.
            game.Step();
            names.Add(asset.Address);
        }
        // With an empty list the loop would build nothing and the test would still pass, hence a
        // least number of templates.
        Assert.True(names.Count >= 8, string.Join(' ', names));
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }
}
