using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;

namespace Tarvo.View.Battle;

/// <summary>The quest's tasks, each with its star. Those done in this battle are lit one after the other.</summary>
public sealed class BattleResultModalClearedMissionsView : BaseView
{
    const float Width = 852;
    const float RowHeight = 82;

    readonly VerticalGroup _rows = new() { Spacing = 24, Align = LayoutAlign.MiddleCenter };
    readonly Label _offMissionsView = Ui.Text(Type.Question with { Color = Palette.Quiet }, "この クエストに ミッションは ありません。");
    readonly ToastFrame _questSkip = Ui.Toast("スキップできるように なりました！", Sign.Fast);
    readonly List<(string Code, Card Card, Sticker Star, Label State)> _missions = [];
    QuestDTO? _oldQuest;
    QuestDTO? _newQuest;
    QuestEnum.SKIP_KIND _skippableKind;

    public BattleResultModalClearedMissionsView()
    {
        Place.Sized(Width, 3 * RowHeight + 48);
        _rows.Place.Stretch();
        _offMissionsView.Place.Stretch();
        _questSkip.Place.Pin(1, 0).At(16, -88);
        _questSkip.Place.LocalScale = new(.8f);
        this.Put(_rows, _offMissionsView, _questSkip.Hidden());
    }

    public void Initialize(
        QuestDTO? oldQuest,
        QuestDTO? newQuest,
        QuestEnum.SKIP_KIND skippableKind,
        IReadOnlyList<QuestMissionMaster> missionMasters
    )
    {
        (_oldQuest, _newQuest, _skippableKind) = (oldQuest, newQuest, skippableKind);
        _offMissionsView.Object.Active = missionMasters.Count == 0;
        foreach (var mission in missionMasters)
        {
            var star = new Sticker(false, DrawOff, 10);
            var title = Ui.Text(Type.Heading, mission.Description, TextAlign.MiddleLeft);
            var state = Ui.Text(Type.Note with { Size = 26 }, align: TextAlign.MiddleRight);
            var card = Ui.Card(
                    star.Spot(26, (RowHeight - 46) / 2, 46, 46),
                    title.Spot(96, 0, Width - 260, RowHeight),
                    state.Spot(Width - 160, 0, 128, RowHeight)
                )
                .Sized(Width, RowHeight);
            _rows.Put(card);
            _missions.Add((mission.Code, card, star, state));
            if (oldQuest?.CompleteMissionCodes.Contains(mission.Code) == true)
                Light(_missions[^1]);
        }
    }

    static void DrawOff(SKCanvas c, SKRect r) =>
        c.Sticker(Shape.Svg(Sign.Star).At(r.MidX, r.MidY, r.Width / 36), Ink.Fill(Palette.Haze), 4, 2);

    static void DrawOn(SKCanvas c, SKRect r) =>
        c.Sticker(Shape.Svg(Sign.Star).At(r.MidX, r.MidY, r.Width / 36), Ink.Fill(Palette.Gold), 4, 2);

    static void Light((string Code, Card Card, Sticker Star, Label State) mission)
    {
        mission.Star.Show(true, DrawOn);
        mission.Card.Tint = Palette.Gold.Light(.62f);
        mission.State.Text = "達成";
    }

    IEnumerable<(string Code, Card Card, Sticker Star, Label State)> Done(QuestDTO? quest) =>
        _missions.Where(mission => quest?.CompleteMissionCodes.Contains(mission.Code) == true);

    public async Task StartAnimation(CancellationToken token)
    {
        var before = Done(_oldQuest).ToList();
        foreach (var mission in Done(_newQuest).Except(before).ToList())
        {
            await Wait.Delay(500, token: token);
            Light(mission);
            _ = mission.Star.Fall();
        }
        ShowSkip();
    }

    public void AllAnimationSkip()
    {
        foreach (var mission in Done(_newQuest))
            Light(mission);
        ShowSkip();
    }

    /// <summary>All stars of a quest open its skip.</summary>
    void ShowSkip()
    {
        var count = _newQuest?.CompleteMissionCodes.Count ?? 0;
        _questSkip.Object.Active =
            _missions.Count > 0
            && count >= _missions.Count
            && count != (_oldQuest?.CompleteMissionCodes.Count ?? 0)
            && _skippableKind != QuestEnum.SKIP_KIND.NoSkip;
    }
}
