namespace Tarvo.View.Shop;

static class Steppers
{
    /// <summary>From one up to so many, beginning at one. With only one to have, the slider is full and stands still.</summary>
    public static void Offer(this QuantityStepper stepper, int most)
    {
        stepper.SetRange(most > 1 ? 1 : 0, Math.Max(1, most));
        stepper.Value = 1;
        if (most <= 1)
            stepper.Slider.Interactable = stepper.Minus.Interactable = false;
    }
}
