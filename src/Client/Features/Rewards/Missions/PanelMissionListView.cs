using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Data;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Nine missions on a board, and what the whole board brings.</summary>
public sealed class PanelMissionListView : BaseView
{
    public const int VERTICAL_ITEM_COUNT = 3;
    public const int HORIZONTAL_ITEM_COUNT = 3;
    public const string ClearAnimation = "MissionClear";
    public const string CompleteAnimation = "MissionComplete";
    const string Board = "Board";
    const string Bonus = "Bonus";

    readonly GridGroup _cells = Ui.Grid(HORIZONTAL_ITEM_COUNT, 372, 220, 14);
    readonly SceneObject _bonus = new(Bonus);
    readonly Panel _closedObject = Ui.Panel();
    readonly Label _closedText = Ui.Text(Type.Question);
    readonly Label _timeLimitText = Ui.Text(Type.Small, "", TextAlign.MiddleRight);
    readonly Label _panelCountText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);

    public PanelMissionListView()
    {
        Place.Stretch();
        _closedText.Place.Stretch(48, 40, 48, 40);
        _closedObject.Place.Sized(900, 260).At(-180, -20);
        _bonus.Place.Sized(380, 688);
        _cells.Align = LayoutAlign.MiddleCenter;
        _cells.Place.Sized(1144, 688);
        var board = new SceneObject(Board).Put(_cells);
        board.Place.Pin(0, 1).Sized(1144, 688).At(0, -64);
        this.Put(
            _panelCountText.Spot(0, 0, 500, 52),
            _timeLimitText.Spot(640, 0, 504, 52),
            board,
            Corner(_bonus),
            _closedObject.Put(_closedText).Hidden()
        );
        AnimatorPresenter = new Presenter.AnimatorPresenter(
            Object.Add(
                new Animator(
                    AnimatorGraph.Of(
                        new AnimatorState("Idle"),
                        new AnimatorState(ClearAnimation, Leap(ClearAnimation, Board), "Idle"),
                        new AnimatorState(CompleteAnimation, Leap(CompleteAnimation, Bonus), "Idle")
                    )
                )
            )
        );
    }

    public Presenter.AnimatorPresenter AnimatorPresenter { get; }

    static SceneObject Corner(SceneObject part)
    {
        part.Place.Pin(0, 1).At(1180, -64);
        return part;
    }

    static Clip Leap(string name, string part) => new Clip(name, .8f).Scale(part, (0, 1), (.25f, 1.06f), (.5f, .98f), (.8f, 1));

    internal void PutCells(IEnumerable<SceneObject> cells, SceneObject bonus)
    {
        foreach (var cell in cells)
            _cells.Put(cell);
        _bonus.Put(bonus);
    }

    /// <summary>A few missions fill the board as well as nine.</summary>
    public void SetCount(int count)
    {
        var isSmall = count <= 4;
        _cells.Columns = isSmall ? 2 : HORIZONTAL_ITEM_COUNT;
        _cells.Spacing = new(isSmall ? 26 : 14);
        _cells.Place.LocalScale = isSmall ? new(1.4f, 1.4f, 1) : System.Numerics.Vector3.One;
    }

    /// <returns>Whether the board is closed: its days are still to come, or over.</returns>
    public bool SetClosedObject(DateTime begin, DateTime end)
    {
        var now = ServerTime.Now;
        _closedText.Text =
            now < begin ? $"{MissionTimes.Largest(begin - now)}後　解放"
            : end < now ? "このパネルミッションは終了しました"
            : "";
        _cells.Object.Active = _closedText.Text.Length == 0;
        return _closedObject.Object.Active = _closedText.Text.Length > 0;
    }

    public void SetPanelCount(int current, int total) => _panelCountText.Text = $"{current}枚目 / {total}枚";

    public void SetTimeLimitText(DateTime? end) =>
        _timeLimitText.Text = end is { } time ? "あと" + MissionTimes.Largest(time - ServerTime.Now) : "";
}
