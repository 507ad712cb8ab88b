/*
 * Shows the unit's equipment in one of two states, not yet made or made, and plays the clip for
 * making or improving it. The constructor builds the card and schedules the clip's events;
 * UpdateContent then switches the labels, the gauge and the button for each state. During the
 * clip, Strike runs three times before the content is updated, so the new state appears only after
 * the last blow.
 */
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>The unit's own equipment. Three blows of a hammer make it or improve it.</summary>
public sealed class EquipmentsView : GrowthMenuView
{
    /// <summary>
    /// The number of slots, made once with the view, so a cost has room for this many kinds of
    /// material.
    /// </summary>
    const int REQUIRED_MATERIALS_TYPE_COUNT = 5;

    /// <summary>
    /// The view inside EquipmentIcon, not a second icon: the presenter sets its picture, while this
    /// class sets its colour and shakes it.
    /// </summary>
    readonly EquipmentIconView _equipmentIconView;
    readonly ParticleSystem _sparks = Sparkles.Burst(Sign.Of(Element.White), 12, 480, Palette.Gold, Palette.Coral, Palette.GoldDeep);
    readonly Label _name = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Label _description = Ui.Text(Type.Note with { Wrap = true, Align = TextAlign.TopLeft });
    readonly Label _currentLevelText = Ui.Text(Type.Question with { Wrap = false, Color = Palette.CoralDeep });
    readonly Label _maxLevelText = Ui.Text(Type.Caption);
    readonly Label _notMadeText = Ui.Text(Type.Warning, "まだ作成していません");
    readonly Gauge _levelGauge = Ui.Gauge(hue: Palette.Gold);
    /// <summary>
    /// Shown only for equipment that has been made; _notMadeText takes its place otherwise.
    /// </summary>
    readonly HorizontalGroup _levelRoot;

    public EquipmentsView()
        : base("作成", Sparkles.Burst(Sign.Star, 26, 680))
    {
        // EquipmentIcon is set by its initializer, which runs before this body, so its view can be
        // taken here and placed in the card below.
        _equipmentIconView = EquipmentIcon.View;
        _levelRoot = Ui.Row(Ui.Text(Type.Caption, "Lv."), _currentLevelText, Ui.Text(Type.Caption, "/"), _maxLevelText, _levelGauge.Grow())
            .Gap(8);
        var texts = Ui.Column(_name.FillAcross(), _description.FillAcross(), _levelRoot.FillAcross(), _notMadeText)
            .Gap(6)
            .Aligned(LayoutAlign.MiddleLeft);
        var card = Ui.Card()
            .Holding(
                Ui.Row(_equipmentIconView.Put(_sparks).Wide(156).High(156), texts.Wide(0).Grow()).Gap(24),
                new Padding(20, 28, 12, 12)
            );
        Build([card.Grow(), Status], Ui.Row([.. RawMaterialIcons]).Gap(16), "専用装備のレベルは最大です");
        // The update and its sound share the time of the text, .95, after the blows at .05, .35
        // and .65. Move them together, or the result shows before the last blow or apart from its
        // text.
        Flourish("できあがり！", Palette.Coral, at: .95f)
            .Event(.05f, nameof(Strike))
            .Event(.35f, nameof(Strike))
            .Event(.65f, nameof(Strike))
            .Event(.95f, nameof(PlayUpdate))
            .Event(.95f, nameof(PlayEquipmentSound));
    }

    public EquipmentIconPresenter EquipmentIcon { get; } = new();
    public StatusPresenter Status { get; } = new();
    public MaterialSlotView[] RawMaterialIcons { get; } = MaterialSlotView.Many(REQUIRED_MATERIALS_TYPE_COUNT);

    /// <param name="isReinforce">Whether the equipment has been made already and can be improved.</param>
    public void UpdateContent(EquipmentDTO equipment, bool isReinforce)
    {
        // The last row gives the maximum, so the rows must be in ascending order of level and not
        // empty. Level 3 of 10 fills the gauge to 0.3; the cast to float below prevents an integer
        // division, which would give 0.
        var (master, maxLevel) = (equipment.EquipmentMaster, equipment.EquipmentStatusMasters[^1].Level);

        _equipmentIconView.SetLockState(!isReinforce);
        (_name.Text, _description.Text) = (master.Name, master.Description);
        (_currentLevelText.Text, _maxLevelText.Text, _levelGauge.Value) = (
            $"{equipment.Level}",
            $"{maxLevel}",
            (float)equipment.Level / maxLevel
        );
        (_levelRoot.Object.Active, _notMadeText.Object.Active) = (isReinforce, !isReinforce);
        _actionButton.Say(isReinforce ? "強化" : "作成");
    }

    // --- called by the clip

    public void PlayEquipmentSound() => PlayGrowthSound("reward");

    /// <summary>One blow of the hammer.</summary>
    public void Strike()
    {
        _sparks.Play();
        PlayGrowthSound("guard");
        // The curve starts at .16 and swings around 0 while it fades, so the icon begins 1.16 wide
        // and .84 high, is narrow and tall at about a third of the time, and ends at its normal
        // scale because 1 - t reaches 0.
        _ = Tweens
            .To(static () => 0f, flat => _equipmentIconView.Place.LocalScale = new(1 + flat, 1 - flat, 1), 1, .22f)
            .Curve(static t => .16f * (1 - t) * MathF.Cos(t * 9))
            .With(this);
    }
}
