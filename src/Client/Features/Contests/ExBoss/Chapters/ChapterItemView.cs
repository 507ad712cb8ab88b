/*
 * Draws a chapter's cell and animates its height. Show and Hide first give back the buttons
 * borrowed from the list, then Resize moves ScrollSize towards the new height. When an expansion
 * completes, CreateDifficulties borrows one button per stage, has the other chapters collapsed and
 * signals the presenter to fill the buttons. IsPullDowned therefore changes at once, while the
 * buttons follow at the end of the animation. The list must be set before Show, because
 * CreateDifficulties relies on it.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Interface;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A chapter's picture. An expanded cell is taller, with a button for each difficulty below the picture.</summary>
public sealed class ChapterItemView : BaseScrollItemView
{
    /// <summary>
    /// Keeps the height with the chapter and not with the cell, so that a recycled cell takes on
    /// the height of the chapter it is given.
    /// </summary>
    public sealed class ChapterItemData(QuestGroupMaster questGroupMaster) : IScrollSize
    {
        public QuestGroupMaster QuestGroupMaster { get; } = questGroupMaster;
        public float ScrollSize { get; set; } = DefaultSize;
    }

    const float Width = 560;
    const float DefaultSize = 180;
    /// <summary>
    /// Height added for each stage: three stages make a cell of 180 + 3 * 92 = 456.
    /// </summary>
    const float ExtendSize = 92;
    const float ResizeTime = .15f;

    readonly Image _backGroundImage = new();
    readonly Image _titleImage = new() { TakesHits = false };
    readonly CustomButton _chapterButton;
    readonly Sticker _maskObj = new("chapter mask", DrawMask) { TakesHits = false };
    readonly Badge _attentionObj = Ui.Badge("!");
    readonly Sticker _pullDownOffObj = Arrow("M-10-5L0 6L10-5");
    readonly Sticker _pullDownOnObj = Arrow("M-10 5L0-6L10 5");
    readonly SceneObject _difficultyParent = new("Difficulties");
    readonly Signal<IReadOnlyList<SceneObject>> _onCreateDifficulties = new();
    List<SceneObject> _difficulties = [];
    Action<QuestGroupMaster>? _hideOthersCallback;
    CancellationTokenSource? _cts;
    ChapterItemData? _data;
    Tween? _sizeTween;

    public ChapterItemView()
    {
        _chapterButton = Ui.Touchable(_backGroundImage);
        _attentionObj.Place.At(Width / 2 - 24, 66);
        _backGroundImage.Put(
            _titleImage.Spot(20, 24, 384, 72),
            _pullDownOffObj.Spot(34, 104, 44, 44),
            _pullDownOnObj.Spot(34, 104, 44, 44).Hidden(),
            _maskObj.Placed(static p => p.Stretch(10, 10, 10, 10)),
            _attentionObj
        );
        // The picture is 172 high in a cell of 180, which leaves a gap of 8; the buttons' parent
        // starts right below, at 180.
        this.Put(_backGroundImage.Spot(0, 0, Width, 172), _difficultyParent.Spot(0, DefaultSize, Width, 0)).Sized(Width, DefaultSize);
    }

    public Observable<Unit> ChapterButtonObservable => _chapterButton.Clicked;
    public Observable<IReadOnlyList<SceneObject>> OnCreateDifficulties => _onCreateDifficulties;
    public IReadOnlyList<SceneObject> Difficulties => _difficulties;
    public bool IsPullDowned { get; private set; }

    public void SetHideOthersCallback(Action<QuestGroupMaster> callback) => _hideOthersCallback = callback;

    public Task UpdateItem(ChapterItemData data, bool isRelease, bool isCleared, int index)
    {
        // Compares codes with the old _data, so it must run before _data is replaced. A new data
        // object for the same chapter does not load the pictures again.
        var (group, isSame) = (data.QuestGroupMaster, data.QuestGroupMaster.Code == _data?.QuestGroupMaster.Code);
        _data = data;
        UpdateItem(index);
        (_maskObj.Object.Active, _attentionObj.Object.Active) = (!isRelease, !isCleared);
        Place.SizeDelta = new(Width, data.ScrollSize);
        if (isSame)
            return Task.CompletedTask;
        var token = Tasks.Renew(ref _cts, Gone).Token;
        return Task.WhenAll(
            SetImage(_backGroundImage, group.QuestListBGAssetName, cancellation: token),
            SetImage(_titleImage, group.QuestListTitleAssetName, cancellation: token)
        );
    }

    public void Show(QuestGroupMaster questGroupMaster, IReadOnlyList<QuestStageMaster> questStageMasters)
    {
        SetPullDowned(true);
        // Resize returns null while the cell has no data, and then no buttons are created.
        Resize(DefaultSize + ExtendSize * questStageMasters.Count)
            ?.OnComplete(() => CreateDifficulties(questGroupMaster, questStageMasters));
    }

    public void Hide()
    {
        SetPullDowned(false);
        Resize(DefaultSize);
    }

    /// <summary>Scrolls to the cell, and finishes its expansion first.</summary>
    public void MoveAt(int index)
    {
        // Completing the animation also creates the buttons and settles ScrollSize, so the list
        // scrolls to a position that no longer shifts.
        _sizeTween?.Complete();
        _infiniteScroll?.MoveAt(index);
    }

    /// <summary>
    /// Gives the buttons back on opening too: Show may run on a cell that is already open, and
    /// would otherwise lose track of the set it holds.
    /// </summary>
    void SetPullDowned(bool isDown)
    {
        (IsPullDowned, _pullDownOnObj.Object.Active, _pullDownOffObj.Object.Active) = (isDown, isDown, !isDown);
        foreach (var button in _difficulties)
            button.Active = false;
        _infiniteScroll?.ReleaseSubObjects(_difficulties);
        _difficulties = [];
    }

    /// <summary>Animates the cell's height, which also moves the cells below.</summary>
    Tween? Resize(float size)
    {
        _sizeTween?.Kill();
        // The animation holds on to the data it started with, so it doesn't write to another
        // chapter's height if _data is replaced meanwhile.
        return _sizeTween = _data is not { } data
            ? null
            : Tweens
                .To(
                    () => data.ScrollSize,
                    value =>
                    {
                        data.ScrollSize = value;
                        _infiniteScroll?.UpdateScroll();
                    },
                    size,
                    ResizeTime
                )
                .With(this);
    }

    void CreateDifficulties(QuestGroupMaster group, IReadOnlyList<QuestStageMaster> stages)
    {
        _difficulties = _infiniteScroll!.GetSubObjects(stages.Count);
        foreach (var (index, button) in _difficulties.Index())
        {
            button.SetParent(_difficultyParent);
            button.Name = $"{stages[index].SortOrder}";
            // Button 0 starts at 4 and button 1 at 96. Each is 92 - 24 = 68 high, so 24 remain
            // between two buttons.
            button.Spot(64, ExtendSize * index + 4, Width - 80, ExtendSize - 24).Active = true;
        }
        _hideOthersCallback?.Invoke(group);
        // Must come before UpdateScroll: a redraw reaches ChapterItemPresenter.UpdateItem, which
        // reads the stage of each button, and the presenter assigns those stages in answer to this
        // signal.
        _onCreateDifficulties.Send(_difficulties);
        _infiniteScroll.UpdateScroll();
    }

    static Sticker Arrow(string svg) => new((svg, "pull down"), (c, r) =>
        {
            c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Fill(Palette.Dusk), 4, 2);
            c.DrawPath(Shape.Svg(svg).At(r.MidX, r.MidY), Ink.Line(SKColors.White, 5));
        }) { TakesHits = false };

    static void DrawMask(SKCanvas c, SKRect r)
    {
        c.DrawPath(Shape.Round(r, 22), Ink.Fill(Palette.Night.Fade(.62f)));
        Sign.Draw(c, Sign.Lock, r.MidX, r.MidY + 34, 52, SKColors.White);
    }
}
