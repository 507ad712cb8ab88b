/*
 * Compares the quest before and after the battle and shows the difference as stars. Initialize
 * builds a card for each mission and lights those that were complete before, without animation.
 * StartAnimation then goes through the missions complete now, one by one, and at the end shows the
 * note that the quest can be skipped. AllAnimationSkip goes straight to the same final state.
 * MissionPair handles a single star: making its lit node active is what starts the clip.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

/// <summary>The quest's missions, each with a star. The stars of completed missions light up one after the other.</summary>
public sealed class BattleResultModalClearedMissionsView : BaseView
{
    const float Width = 852;
    const float RowHeight = 82;
    const int StarMilliSec = 500;

    /// <summary>A mission: its text, and a lit star that falls onto the unlit one.</summary>
    sealed class MissionPair
    {
        const float StarSeconds = .35f;

        static readonly ParticleStyle _sparks = new()
        {
            Burst = 8,
            Duration = .1f,
            Life = .6f,
            Speed = 190,
            Gravity = -160,
            Size = .6f,
            Colors = [Palette.Gold, Palette.Coral],
            Shape = Shape.Svg(Sign.Star),
        };

        readonly Sticker _offStar = Star(Palette.Haze);
        readonly SceneObject _onStar = new("OnStar") { Active = false };
        readonly ParticleSystem _sparkle = new(_sparks) { TakesHits = false };
        readonly Label _state = Ui.Text(Type.Caption, align: TextAlign.MiddleRight);
        readonly ClipPlayer _animation;
        readonly string _clipName;

        /// <param name="number">From 1; each star turns a little further than the one before.</param>
        public MissionPair(QuestMissionMaster mission, int number)
        {
            (Code, _clipName) = (mission.Code, number == 1 ? "ResultSter" : $"ResultSter{number}");
            // The star shrinks from 2.4 to .9 within .2 seconds, then settles at its full size, so
            // it seems to drop and bounce. Its turn starts at 36 times the number: the third star
            // begins at 108 and is straight after .2 seconds.
            var clip = new Clip(_clipName, StarSeconds)
                .Scale("Star", (0, 2.4f), (.2f, .9f), (StarSeconds, 1))
                .Rotation("Star", (0, 36 * number), (.2f, 0));
            // The clip plays on enable, so Light needs no call to start it.
            _onStar.Put(_sparkle, Star(Palette.Gold).Named("Star")).Add(_animation = new ClipPlayer(clip) { PlaysOnEnable = true });
            var star = new SceneObject("Stars").Put(_offStar, _onStar).Spot(26, (RowHeight - 46) / 2, 46, 46);
            var titleText = Ui.Text(Type.Heading, mission.Description, TextAlign.MiddleLeft);
            Card = Ui.Card(titleText.Spot(96, 0, Width - 260, RowHeight), _state.Spot(Width - 160, 0, 128, RowHeight), star)
                .Sized(Width, RowHeight);
        }

        public string Code { get; }
        public Card Card { get; }
        /// <summary>
        /// Tells stars lit earlier from new ones; StartAnimation uses it to decide on the sound.
        /// </summary>
        public bool IsLit => _onStar.ActiveSelf;

        static Sticker Star(SKColor hue) =>
            new Sticker(
                (hue, "mission star"),
                (c, r) => c.Sticker(Shape.Svg(Sign.Star).At(r.MidX, r.MidY, r.Width / 32), Ink.Fill(hue), 4, 2),
                14
            ).Sized(46, 46);

        /// <summary>
        /// On a star that is lit already this changes nothing, so its animation does not run again.
        /// </summary>
        public void Light() =>
            (_onStar.Active, _offStar.Object.Active, Card.Tint, _state.Text) = (true, false, Palette.Gold.Light(.62f), "達成");

        /// <summary>Shows the lit star without its animation.</summary>
        public void SkipAnimation()
        {
            (_sparkle.Object.Active, _animation.PlaysOnEnable) = (false, false);
            // Light activates the node, which would start clip and sparks; both are switched off
            // beforehand for that reason.
            Light();
            _animation.Stop();
            // Puts the star into the clip's last pose, as stopping alone would not bring it there.
            _animation.Sample(_clipName, StarSeconds);
        }
    }

    readonly VerticalGroup _onMissionsView = Ui.Column().Gap(24);
    readonly Label _offMissionsView = Ui.Text(Type.Question with { Color = Palette.Quiet }, "このクエストに、ミッションはありません。");
    readonly ToastFrame _questSkipRoot = Ui.Toast("スキップできるようになりました！", Sign.Fast);
    List<MissionPair> _missions = [];
    QuestDTO? _oldQuest;
    QuestDTO? _newQuest;
    QuestEnum.SKIP_KIND _skippableKind;

    public BattleResultModalClearedMissionsView()
    {
        // Room for three rows of 82 and the two gaps of 24 between them.
        Place.Sized(Width, 3 * RowHeight + 48);
        _onMissionsView.Place.Stretch();
        _offMissionsView.Place.Stretch();
        _questSkipRoot.Place.Pin(1, 0).At(16, -88);
        _questSkipRoot.Place.LocalScale = new(.8f);
        this.Put(_onMissionsView, _offMissionsView, _questSkipRoot.Hidden());
    }

    /// <summary>Whether this battle earned the last star, which allows the player to skip the quest.</summary>
    bool OpensSkip =>
        _missions.Count > 0
        && _newQuest?.CompleteMissionCodes.Count is { } count
        && count >= _missions.Count
        && count != (_oldQuest?.CompleteMissionCodes.Count ?? 0)
        && _skippableKind != QuestEnum.SKIP_KIND.NoSkip;

    /// <summary>
    /// For one call per view, since the cards are added to the column and none are removed. Either
    /// quest may be null, which counts as no completed missions.
    /// </summary>
    public void Initialize(
        QuestDTO? oldQuest,
        QuestDTO? newQuest,
        QuestEnum.SKIP_KIND skippableKind,
        IReadOnlyList<QuestMissionMaster> missionMasters
    )
    {
        (_oldQuest, _newQuest, _skippableKind) = (oldQuest, newQuest, skippableKind);
        _offMissionsView.Object.Active = missionMasters.Count == 0;
        _missions = [.. missionMasters.Select(static (mission, index) => new MissionPair(mission, index + 1))];
        _missions.ForEach(mission => _onMissionsView.Put(mission.Card));
        Done(oldQuest).ForEach(static mission => mission.SkipAnimation());
    }

    /// <summary>
    /// Keeps the order of the missions, whatever the order of the codes in the quest.
    /// </summary>
    List<MissionPair> Done(QuestDTO? quest) => _missions.FindAll(mission => quest?.CompleteMissionCodes.Contains(mission.Code) == true);

    public async Task StartAnimation(CancellationToken token)
    {
        // Missions from before the battle are in this list too and take their delay. With three
        // complete now and the first complete before, the steps come after 500, 1,000 and 1,500
        // milliseconds, and the sound plays at the last two.
        foreach (var mission in Done(_newQuest))
        {
            await Wait.Delay(StarMilliSec, token: token);
            // Has to be asked before Light, which makes it true.
            if (!mission.IsLit)
                this.PlaySound("se_star").Forget();
            mission.Light();
        }
        // With three missions, going from 2 to 3 complete shows the note. With 3 both before and
        // after, it stays hidden, as the skip was open already.
        _questSkipRoot.Object.Active = OpensSkip;
        if (OpensSkip)
            _ = _questSkipRoot.SlideIn(48, 0);
    }

    public void AllAnimationSkip()
    {
        // Does not stop a StartAnimation that is still waiting; that one finds these stars lit and
        // plays no further star sounds.
        Done(_newQuest).ForEach(static mission => mission.SkipAnimation());
        _questSkipRoot.Object.Active = OpensSkip;
    }
}
