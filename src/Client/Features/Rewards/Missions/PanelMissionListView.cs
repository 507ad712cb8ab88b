/*
 * Builds the board, a picture under a grid of mission cards, with the bonus in a column beside it.
 * The presenter fills the cards and calls SetClosedObject to choose between the board and a locked
 * cover. Play shows words of praise over the board through an animator. The dialog must call
 * PutAround once to complete the head and side areas.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>Nine missions that cover a picture, and the bonus for all of them.</summary>
public sealed class PanelMissionListView : BaseView
{
    public const int VERTICAL_ITEM_COUNT = 3;
    public const int HORIZONTAL_ITEM_COUNT = 3;
    /// <summary>
    /// Names both a clip and its animator state, and is what callers pass to Play.
    /// </summary>
    public const string ClearAnimation = "MissionClear";
    public const string CompleteAnimation = "MissionComplete";
    /// <summary>
    /// Three cells make a board 1200 wide and 675 high, which the window below relies on.
    /// </summary>
    const float CellWidth = 400;
    const float CellHeight = 225;
    const float SideWidth = 368;
    /// <summary>
    /// The clips find the group of words by this name, so both must use the same one.
    /// </summary>
    const string Words = "Words";

    readonly Image _picture = new() { TakesHits = false };
    readonly GridGroup _cells = Ui.Grid(HORIZONTAL_ITEM_COUNT, CellWidth, CellHeight, 0);
    readonly Image _closedObject = new() { Color = Palette.Night };
    readonly Label _closedText = Ui.Text(Type.Great);
    readonly Label _timeLimitText = Ui.Text(Type.Warning with { Wrap = false });
    readonly Label _panelCountText = Ui.Text(Type.Heading);
    readonly Sticker _clearWords = Ui.Letters("クリア！", 150, 5, Palette.Coral, Palette.Gold);
    readonly Sticker _completeWords = Ui.Letters("コンプリート！", 140, 5, Palette.Gold, Palette.Coral, Palette.Mint);
    readonly HorizontalGroup _head = Ui.Row().Gap(24);
    readonly VerticalGroup _side = Ui.Column().Gap(24);

    public PanelMissionListView()
    {
        foreach (var part in (SceneObject[])[_picture, _cells, _closedObject])
            part.Place.Stretch();
        var closed = Ui.Column(Ui.Glyph(Sign.Lock, 120, Palette.Haze), _closedText).Gap(32);
        closed.Place.Stretch();
        // Invisible until a clip raises its alpha, and doesn't block taps on the cards below.
        var words = new CanvasGroup { Alpha = 0, BlocksHits = false }
            .Named(Words)
            .Put(_clearWords, _completeWords);
        // The order matters: cards lie over the picture, the closed cover over both, and the words
        // on top.
        var board = Ui.Window(26, _picture, _cells, _closedObject.Put(closed).Hidden(), words);
        var animator = new Animator(
            AnimatorGraph.Of(
                new("Idle"),
                new(ClearAnimation, Cheer(ClearAnimation), "Idle"),
                new(CompleteAnimation, Cheer(CompleteAnimation), "Idle")
            )
        );
        AnimatorPresenter = new(board.Object.Add(animator));
        const float height = CellHeight * VERTICAL_ITEM_COUNT;
        this.With(new VerticalGroup { Spacing = 32 })
            .Put(_head, Ui.Row(board.Wide(CellWidth * HORIZONTAL_ITEM_COUNT).High(height), _side.Wide(SideWidth).High(height)).Gap(40));
        // The bonus goes in first and grows, so the close button from PutAround ends up below it.
        _side.Put(Ui.Row(Bonus.Grow().FillAcross()).Grow());
        foreach (var item in Items)
            _cells.Put(item);
    }

    public Presenter.AnimatorPresenter AnimatorPresenter { get; }
    public PanelMissionBonusView Bonus { get; } = new();

    public IReadOnlyList<PanelMissionItemView> Items { get; } =
    [.. Enumerable.Range(0, VERTICAL_ITEM_COUNT * HORIZONTAL_ITEM_COUNT).Select(static _ => new PanelMissionItemView())];

    /// <summary>
    /// The words pop up to 1.12 times their size within .2 seconds, settle at .3, rest until 1.4,
    /// then shrink and fade out by 1.6.
    /// </summary>
    static Clip Cheer(string name) =>
        new Clip(name, 1.6f)
            .Scale(Words, (0, .6f), (.2f, 1.12f), (.3f, 1), (1.4f, 1), (1.6f, .9f))
            .Alpha(Words, (0, 0), (.12f, 1), (1.4f, 1), (1.6f, 0));

    /// <summary>Adds the dialog's tabs above the panel, and its close button below the bonus.</summary>
    internal void PutAround(SceneObject tabs, CustomButton closeButton)
    {
        _head.Put(tabs, Ui.Spacer(), _timeLimitText, _panelCountText);
        _side.Put(closeButton.FillAcross().High(84));
    }

    public Task SetPicture(string assetName) => SetImage(_picture, assetName);

    /// <summary>Completes when the animation is over.</summary>
    public Task Play(string animation)
    {
        // Both words share one animated group, so the one not wanted is switched off.
        var isComplete = animation == CompleteAnimation;
        (_clearWords.Object.Active, _completeWords.Object.Active) = (!isComplete, isComplete);
        // The sound isn't awaited, so the returned task follows the animation alone.
        this.PlaySound(isComplete ? "levelup" : "star").Forget();
        return AnimatorPresenter.Run(animation, Gone);
    }

    /// <returns>Whether the panel is closed, because it hasn't begun yet or is over.</returns>
    public bool SetClosedObject(DateTime begin, DateTime end)
    {
        var now = ServerTime.Now;
        // Both limits count as open: a panel is closed strictly before its beginning or strictly
        // after its end.
        _closedText.Text =
            now < begin ? $"{TimeLeft.Largest(begin - now)}後　解放"
            : end < now ? "このパネルミッションは終了しました"
            : "";
        // The text decides the state, so a closed panel must have a text that isn't empty.
        var isClosed = _closedObject.Object.Active = _closedText.Text.Length > 0;
        _cells.Object.Active = !isClosed;
        if (isClosed)
        {
            // The presenter returns early for a closed panel, so the time limit of the panel shown
            // before is cleared here.
            SetTimeLimitText(null);
            Bonus.SetClosed();
        }
        return isClosed;
    }

    public void SetPanelCount(int current, int total) => _panelCountText.Text = $"{current}枚目 / {total}枚";

    /// <summary>
    /// Null clears the text, for a panel without an end.
    /// </summary>
    public void SetTimeLimitText(DateTime? end) =>
        _timeLimitText.Text = end is { } time ? "あと" + TimeLeft.Largest(time - ServerTime.Now) : "";
}
