/*
 * Adds a large icon, an element, a name and a boss tag to the shared card of HP and buffs.
 */
using Tarvo.Data.Container;

namespace Tarvo.View.Battle;

public sealed class PauseEnemyUnitView : BasePauseUnitView
{
    public const float Width = 800;
    public const float Height = 176;

    [Inject]
    readonly TemplateColors _templateColors;

    readonly Image _icon = new() { TakesHits = false };
    readonly Label _nameText = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly Badge _bossTag = Ui.Badge("ボス");

    public PauseEnemyUnitView()
        : base(displayIconNum: 14)
    {
        var head = Ui.Row(ElementIcon.Sized(40, 40), _nameText.Grow(), _bossTag).Gap(12);
        // The head ends at 184 + 592 = 776 and the status at 188 + 584 = 772, both inside the
        // width of 800.
        Frame.Put(_icon.Spot(14, 12, 152, 152), head.Spot(184, 12, Width - 208, 44), Status.Spot(188, 60, Width - 216, 104));
    }

    public ElementTypeIconView ElementIcon { get; } = new();

    /// <summary>
    /// The tint of a fallen enemy isn't taken off again, so a card serves one enemy.
    /// </summary>
    public void SetIcon(string iconAssetName, bool isAlive, bool isBoss)
    {
        SetImage(_icon, iconAssetName).Forget();
        if (!isAlive)
            _icon.Color = _templateColors.GetColor("CharacterDeath");
        _bossTag.Object.Active = isBoss;
    }

    public void SetName(string name) => _nameText.Text = name;
}
