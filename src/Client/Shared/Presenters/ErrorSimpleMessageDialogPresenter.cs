/*
 * Runs the ordinary message dialog with the error view instead.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

public sealed class ErrorSimpleMessageDialogPresenter() : SimpleMessageDialogPresenter(new ErrorSimpleMessageDialogView());
