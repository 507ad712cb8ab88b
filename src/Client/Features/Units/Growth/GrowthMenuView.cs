using SkiaSharp;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>
/// The base of the enhancement menus' views. Below a menu's own parts are the materials, the currency and the button. When a step is taken,
/// a word bursts over all of it.
/// </summary>
public abstract class GrowthMenuView : BaseView
{
    public const float Width = 704;

    /// <summary>The width inside the margins.</summary>
    protected const float InnerWidth = Width - 2 * Margin;
    const string Word = "Flourish/Word";
    const float Margin = 36;

    readonly MoneyRowView _money = new();
    protected readonly CustomButton _actionButton;
    readonly Card _materialsCard = Ui.Card();
    readonly Card _levelMaxMessageObject = new() { Tint = Palette.Gold.Light(.55f) };
    readonly SceneObject _flourish = Ui.Layer("Flourish");
    readonly ClipPlayer _animation = new();
    readonly Signal _playUpdate = new();
    readonly ParticleSystem _burst;

    /// <param name="burst">The particles that fly from the word.</param>
    protected GrowthMenuView(string actionLabel, ParticleSystem burst)
    {
        (_actionButton, _burst) = (Ui.Primary(actionLabel, size: 40), burst);
        this.With(_animation).Place.Stretch();
    }

    /// <summary>Sends each press of the button, even while it looks disabled.</summary>
    public Observable<Unit> ActionButtonObservable => _actionButton.Clicked;

    /// <summary>Sent at the moment of the animation when the new state should appear.</summary>
    public Observable<Unit> OnPlayUpdateObservable => _playUpdate;

    /// <param name="parts">The menu's own parts, from the top. One of them should grow.</param>
    /// <param name="besideHeading">Goes to the right of the materials' heading.</param>
    protected void Build(SceneObject[] parts, SceneObject materials, string maxMessage, SceneObject? besideHeading = null)
    {
        var heading = Ui.Row(Ui.Text(Type.Caption, "必要な素材"), Ui.Spacer(), besideHeading ?? new SceneObject()).High(40).FillAcross();
        _materialsCard.Holding(Ui.Column(heading, materials).Gap(8), new Padding(20, 20, 12, 8)).High(204);
        var max = Ui.Column(Ui.Letters("MAX", 72, 5, Palette.Gold), Ui.Text(Type.Heading, maxMessage)).Gap(20);
        _levelMaxMessageObject.Holding(max).High(204).Hidden();
        var foot = Ui.Row(_money.Wide(272), Ui.Spacer(), _actionButton.Wide(328).High(100)).High(100).FillAcross();
        Stack([.. parts, _materialsCard, _levelMaxMessageObject, foot]);
    }

    /// <summary>For a step that costs one material and no currency: a single line, which leaves room for the menu's own parts.</summary>
    /// <param name="count">The first element of that line.</param>
    protected void BuildWithLowFoot(SceneObject[] parts, SceneObject count, MaterialSlotView material, string maxMessage)
    {
        const float height = MaterialSlotView.Height + 16;
        _materialsCard.Holding(Ui.Row(material), new Padding(16, 16, 12, 4)).Wide(MaterialSlotView.Width + 32).High(height);
        var max = Ui.Column(Ui.Letters("MAX", 40, 4, Palette.Gold), Ui.Text(Type.Note with { Color = Palette.Plum }, maxMessage)).Gap(12);
        _levelMaxMessageObject.Holding(max, new Padding(8, 8, 8, 8)).Wide(MaterialSlotView.Width + 32).High(height).Hidden();
        var foot = Ui.Row(count, _materialsCard, _levelMaxMessageObject, _actionButton.Wide(328).High(100)).Gap(16);
        Stack([.. parts, foot.Put(_money.Hidden()).High(height).FillAcross()]);
    }

    void Stack(SceneObject[] lines)
    {
        var column = Ui.Column(lines).Gap(24);
        column.Place.Stretch(Margin, Margin, Margin, Margin);
        _flourish.Add(new ClipBox { Radius = 36 });
        this.Put(column, _flourish);
    }

    /// <summary>Creates the animation of a step: rays open, and a word is stamped on them. The menu adds its own events.</summary>
    /// <param name="at">Seconds until the word appears.</param>
    protected Clip Flourish(string word, SKColor hue, float at)
    {
        var (rays, letters) = (Sunburst.Of(hue.Light(.25f)), Ui.Letters(word, 88, 5, hue).Named("Word"));
        var veil = new Image { Color = Palette.Night, TakesHits = false }
            .Placed(static p => p.Stretch())
            .Named("Veil");
        veil.Alpha = rays.Alpha = letters.Alpha = 0;
        _flourish.Put(veil, rays, _burst, letters);
        var end = at + .85f;
        var clip = new Clip("Growth", end)
            .Alpha("Flourish/Veil", (at - .15f, 0), (at, .78f), (end - .3f, .78f), (end, 0))
            .Alpha("Flourish/Rays", (at - .05f, 0), (at + .1f, 1), (end - .3f, 1), (end, 0))
            .Scale("Flourish/Rays", (at - .05f, .3f), (at + .25f, 1.3f), (end, 1.5f))
            .Rotation("Flourish/Rays", (at - .05f, 0), (end, -24))
            .Alpha(Word, (at - .1f, 0), (at - .02f, 1), (end - .14f, 1), (end, 0))
            .Scale(Word, (at - .1f, 2), (at, .92f), (at + .1f, 1.06f), (at + .2f, 1), (end - .14f, 1.04f), (end, .9f))
            .Rotation(Word, (at - .1f, 12), (at, 4))
            .Event(at, nameof(PlayBurst));
        _animation.Add(clip);
        return clip;
    }

    /// <summary>Completes at the end of the animation.</summary>
    public Task PlayAnimation()
    {
        _animation.Play();
        return Wait.While(() => _animation.IsPlaying, Gone);
    }

    // --- called by the clip

    public void PlayUpdate() => _playUpdate.Send();

    public void PlayBurst() => _burst.Play();

    public void PlayGrowthSound(string name) => this.PlaySound(name).Forget();

    // --- the cost of the next step

    public void SetRequiredMoney(Cost? money)
    {
        _money.SetRequiredMoney(money);
        SetMax(false);
    }

    /// <summary>Called if there is no next step.</summary>
    public void SetMaxLevelRequiredMoney()
    {
        _money.SetMaxLevelRequiredMoney();
        SetMax(true);
    }

    protected virtual void SetMax(bool isMax)
    {
        _materialsCard.Object.Active = _actionButton.Object.Active = !isMax;
        _levelMaxMessageObject.Object.Active = isMax;
    }

    public void SetActionButton(bool isPossible) => _actionButton.Disable = !isPossible;
}
