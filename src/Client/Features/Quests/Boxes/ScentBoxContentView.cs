/*
 * Keeps three drawings of one box, one per status, and shows the one that fits. SetBoxData is the
 * way in: it swaps the drawings at once, or first plays the opening clip and waits until the clip
 * calls OnUpdatePoint. The _updatePoint flag links the clip to the waiting method.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A box with the stars that it needs. It is grey, ready or empty.</summary>
public sealed class ScentBoxContentView : BaseView
{
    const string Opening = "Opening";

    /// <summary>
    /// The order must follow the numbers of BoxStatus, because SetBoxData compares the index with
    /// the status.
    /// </summary>
    readonly Sticker[] _boxObjects;
    readonly Label _starCountText = Ui.Text(Type.Small);
    /// <summary>
    /// The clip finds its target by the name "Boxes" and calls OnUpdatePoint at .3 of its .5
    /// seconds, when the box is largest. The drawing changes there, and the box shrinks back
    /// already open.
    /// </summary>
    readonly ClipPlayer _openAnimation = new(
        new Clip(Opening, .5f)
            .Rotation("Boxes", (0, 0), (.1f, -8), (.2f, 8), (.3f, 0))
            .Scale("Boxes", (0, 1), (.3f, 1.3f), (.5f, 1))
            .Event(.3f, nameof(OnUpdatePoint))
    );
    bool _updatePoint;

    public ScentBoxContentView()
    {
        _boxObjects = [Box(ScentBoxEnum.BoxStatus.Lock), Box(ScentBoxEnum.BoxStatus.UnLock), Box(ScentBoxEnum.BoxStatus.Open)];
        var boxes = new SceneObject("Boxes").Put(_boxObjects[0], _boxObjects[1], _boxObjects[2]);
        _boxObjects[1].Marked(new Presenter.BadgePresenter(Presenter.BadgePresenter.BadgeType.QuestMap_StarTreasure));
        _starCountText.Place.At(0, -66).Sized(90, 32);
        this.With(_openAnimation).Put(boxes, _starCountText).Sized(76, 76);
    }

    public ScentBoxEnum.BoxStatus CurrentBoxStatus { get; private set; }

    static Sticker Box(ScentBoxEnum.BoxStatus status) => new Sticker((status, "scent-box"), (c, r) =>
        {
            Items
                .Of(Good.Chest, status == ScentBoxEnum.BoxStatus.UnLock ? Palette.Coral : Palette.Haze)
                .Draw(c, r.MidX, r.MidY, r.Width / 118);
            if (status == ScentBoxEnum.BoxStatus.Open)
            {
                c.Sticker(Shape.Circle(r.Right - 14, r.Bottom - 14, 17), Ink.Fill(Palette.MintDeep), 4, 2);
                Sign.Draw(c, Sign.Check, r.Right - 14, r.Bottom - 14, 20, SKColors.White);
            }
        }).Sized(76, 76);

    /// <summary>Called by the clip when the lid is up.</summary>
    public void OnUpdatePoint() => _updatePoint = true;

    public async Task SetBoxData(int starCount, ScentBoxEnum.BoxStatus boxStatus, bool playOpenAnimation)
    {
        // Cleared before the clip starts; a flag left over from an earlier opening would end the
        // wait at once.
        _updatePoint = !playOpenAnimation;
        if (playOpenAnimation)
        {
            this.PlaySound("open").Forget();
            _openAnimation.Play(Opening);
            await Wait.Until(() => _updatePoint, Gone);
        }
        foreach (var (index, box) in _boxObjects.Index())
            box.Object.Active = index == (int)boxStatus;
        _starCountText.Text = $"{starCount}";
        // Set last, so during the wait it still gives the old status.
        CurrentBoxStatus = boxStatus;
    }
}
