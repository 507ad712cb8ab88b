namespace Tarvo.View;

/// <summary>The chooser of the home screen, for a slot of the card.</summary>
public sealed class ProfileSealSelectDialogView() : HomeSealSelectView("カードに貼るシール");
