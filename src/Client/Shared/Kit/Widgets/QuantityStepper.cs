using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>Lets the player choose a quantity with a slider or step by step, and keeps it within its range.</summary>
public sealed class QuantityStepper : Component
{
    readonly Label _valueText = Ui.Text(Type.GreatNumber, align: TextAlign.BottomRight);
    readonly Label _maxText = Ui.Text(Type.Heading, align: TextAlign.BottomLeft);
    readonly Signal<int> _changed = new();

    public QuantityStepper()
    {
        Plus.SeTypeValue = Minus.SeTypeValue = CustomButton.SE_TYPE.SELECT;
        var number = Ui.Row(_valueText, Ui.Row(_maxText).Padded(new Padding(0, 0, 0, 8))).Gap(8).Aligned(LayoutAlign.LowerCenter);
        var controls = Ui.Row(Minus.Named("Minus"), Slider.Grow(), Plus.Named("Plus")).Gap(40).Padded(48, 0);
        this.With(new VerticalGroup { Align = LayoutAlign.MiddleCenter, Padding = new Padding(0, 0, 0, 8) }).Put(number, controls);
        Plus.Clicked.Subscribe(_ => Slider.Value++);
        Minus.Clicked.Subscribe(_ => Slider.Value--);
        Slider.Changed.Subscribe(_ =>
        {
            Show();
            _changed.Send(Value);
        });
        Show();
    }

    /// <summary>The two buttons step by themselves: listen to <see cref="Changed"/>, not to their clicks.</summary>
    public CustomButton Plus { get; } = Ui.IconButton(Sign.Plus);
    public CustomButton Minus { get; } = Ui.IconButton(Sign.Minus);
    public Slider Slider { get; } = Ui.Slider(1, 1, 1, wholeNumbers: true);

    /// <summary>Sends each new number that the player chooses or that a new range forces.</summary>
    public Observable<int> Changed => _changed;

    /// <summary>Setting it doesn't send <see cref="Changed"/>.</summary>
    public int Value
    {
        get => (int)Slider.Value;
        set
        {
            Slider.SetWithoutNotify(value);
            Show();
        }
    }

    public void SetRange(int min, int max)
    {
        (Slider.Min, Slider.Max) = (min, Math.Max(min, max));
        _maxText.Text = $"/{max:N0}";
        Show();
    }

    /// <summary>Offers from one up to this many, starting at one. If only one is available, the slider is full and locked.</summary>
    public void Offer(int most)
    {
        SetRange(most > 1 ? 1 : 0, Math.Max(1, most));
        Value = 1;
        if (most <= 1)
            Slider.Interactable = Minus.Interactable = false;
    }

    void Show()
    {
        _valueText.Text = $"{Value:N0}";
        (Minus.Interactable, Plus.Interactable) = (Value > Slider.Min, Value < Slider.Max);
    }
}
