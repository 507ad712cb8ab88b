using R3;
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class AnimationTests : StageTest
{
    readonly List<string> _told = [];

    sealed class Listener(List<string> told) : Component
    {
        void PlaySE(string name) => told.Add("sound " + name);

        void PlayDamage(int amount) => told.Add("damage " + amount);

        void Bad() => throw new InvalidOperationException();
    }

    SceneObject Make(Component player)
    {
        player.Object.Add(new Listener(_told));
        return Place(player);
    }

    [Theory]
    [InlineData(null)]
    [InlineData("Empty")]
    public void A_missing_or_empty_clip_plays_through_two_wait_steps_and_ends(string? name)
    {
        var player = name is null ? new ClipPlayer() : new ClipPlayer(new Clip(name, 0));
        Make(player);
        player.Play();
        var seen = new List<bool>();
        for (var i = 0; i < 4; i++)
        {
            seen.Add(player.IsPlaying);
            Step();
        }
        Assert.Equal([true, true, true, false], seen);
    }

    [Fact]
    public void A_clip_moves_its_object_calls_its_operations_once_and_stays_at_its_end()
    {
        var child = new Image();
        var player = new ClipPlayer(
            new Clip("Pop", 0.1f)
                .Scale("", (0, 1), (0.1f, 2))
                .Alpha("Picture", (0, 0), (0.1f, 1))
                .Scale("Nowhere", (0, 1))
                .Event(0, "PlaySE", text: "hit")
                .Event(0.1f, "PlayDamage", 7)
                .Event(0.05f, "Bad")
                .Event(0.05f, "Nobody")
        )
        {
            PlaysOnEnable = true,
        };
        player.Put(child.Named("Picture"));
        Make(player);
        Step(20);
        Assert.Equal(["sound hit", "damage 7"], _told);
        Assert.Single(Lines);
        Assert.Equal((2f, 1f, 0.1f), (player.Place.LocalScale.X, child.Alpha, player.Elapsed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Events_at_the_very_beginning_happen_once_even_if_time_stands_still(bool isAnimator)
    {
        var clip = new Clip("Blow", 0.1f).Event(0, "PlaySE", text: "hit");
        Make(isAnimator ? new Animator(AnimatorGraph.Of(new AnimatorState("Blow", clip))) : new ClipPlayer(clip) { PlaysOnEnable = true });
        Time.Scale = 0;
        Step(3);
        Time.Scale = 1;
        Step(20);
        Assert.Equal(["sound hit"], _told);
    }

    [Fact]
    public void An_animator_leaves_a_played_state_by_itself_and_runs_past_one_in_a_state_that_stays()
    {
        var animator = new Animator(
            AnimatorGraph.Of(new("Wait"), new("In", new Clip("In", 0.1f), "Stay"), new("Stay", new Clip("Stay", 0.1f)))
        );
        Make(animator);
        animator.StateExited.Subscribe(_told.Add);
        animator.SetTrigger("In");
        Step(7);
        Assert.Equal(["Base Layer.Wait", "Base Layer.In"], _told);
        Step(10);
        Assert.True(animator.IsIn("Base Layer.Stay") && animator.Current().Time > 1.5f);
        animator.Object.Active = false;
        animator.Object.Active = true;
        Assert.True(animator.IsIn("Wait"));
    }

    [Fact]
    public void A_state_that_does_not_exist_counts_as_played()
    {
        var animator = new Animator(AnimatorGraph.Of(new AnimatorState("Wait")));
        Make(animator);
        animator.StateExited.Subscribe(_told.Add);
        animator.Play("LockBreak");
        Assert.Equal(["Base Layer.Wait"], _told);
        Assert.True(animator.IsIn("LockBreak") && animator.Current().Time > 1);
        Step();
        Assert.Equal(["Base Layer.Wait", "Base Layer.LockBreak"], _told);
        var bare = new Animator();
        Make(bare);
        bare.SetTrigger("Anything");
        Assert.True(bare.IsIn("Anything") && bare.Current().Time > 1);
    }

    sealed class Art : ICharacterArt
    {
        public IReadOnlyList<Motion> Motions { get; } =
        [new("wait", 0.2f, true), new("attack", 0.1f) { Words = [new(0.05f, "PlayEffect")], Rest = 0.2f }];
        public SKRect Bounds => new(-1, -1, 1, 1);

        public Motion? Find(string name) => Motions.FirstOrDefault(m => m.Name == name);

        public void Draw(SKCanvas canvas, Motion motion, float time, SKPaint? paint) { }

        public void Dispose() { }
    }

    [Fact]
    public void A_character_reports_events_and_calls_back_even_for_a_motion_that_it_lacks()
    {
        var character = new Character(new Art());
        Make(character);
        character.Words.Subscribe(_told.Add);
        Assert.True(character.Play("attack", finished: () => _told.Add("end")));
        Step(8);
        Assert.False(character.Play("dance", finished: () => _told.Add("none")));
        Step(2);
        character.Speed = -1;
        character.Play("attack", finished: () => _told.Add("back"));
        Step(8);
        Assert.Equal(["PlayEffect", "end", "none", "back"], _told);
    }

    [Fact]
    public void A_character_that_repeats_a_motion_for_ever_rests_between_two_rounds()
    {
        var character = new Character(new Art());
        Make(character);
        character.Words.Subscribe(_told.Add);
        character.Play("attack", loops: true);
        Step(17);
        Assert.Equal(["PlayEffect"], _told);
        Step(8);
        Assert.Equal(["PlayEffect", "PlayEffect"], _told);
    }

    [Fact]
    public void A_character_whose_scene_is_gone_can_still_get_a_colour()
    {
        var character = new Character(new Art());
        Make(character);
        Step();
        character.Object.Destroy();
        Step();
        character.AddedColor = new(1, 0, 0);
        Assert.Equal(new(1, 0, 0), character.AddedColor);
    }

    [Fact]
    public void A_timeline_stops_once_even_after_a_jump_and_an_empty_one_after_a_frame()
    {
        var player = new TimelinePlayer(new Timeline().Call(0.05f, () => _told.Add("call")).Until(1));
        Make(player);
        player.Stopped.Subscribe(_ => _told.Add("stopped"));
        player.Play();
        Step();
        player.Pause();
        Step(100);
        Assert.Empty(_told);
        player.Resume();
        player.Elapsed = 1;
        Step(5);
        Assert.Equal(["call", "stopped"], _told);
        player.Timeline = new Timeline();
        player.Play();
        Assert.Equal(2, _told.Count);
        Step(3);
        Assert.Equal(["call", "stopped", "stopped"], _told);
    }

    [Fact]
    public void A_timeline_that_plays_from_its_start_shows_it_before_the_next_frame()
    {
        var player = new TimelinePlayer(new Timeline().Call(0, () => _told.Add("first moment")).Until(1));
        Make(player);
        player.PlayFromStart();
        Assert.Equal(["first moment"], _told);
        Step(2);
        Assert.Single(_told);
    }

    [Fact]
    public void A_burst_ends_by_itself()
    {
        var system = new ParticleSystem(new() { Duration = 0.1f, Life = 0.1f });
        Make(system);
        Assert.True(system.IsPlaying);
        Step(14);
        Assert.False(system.IsPlaying);
    }
}
