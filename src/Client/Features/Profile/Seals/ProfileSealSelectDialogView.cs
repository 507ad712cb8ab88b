namespace Tarvo.View;

/// <summary>The home screen's seal picker, for a slot of the card.</summary>
public sealed class ProfileSealSelectDialogView() : HomeSealSelectView("カードに貼るシール");
