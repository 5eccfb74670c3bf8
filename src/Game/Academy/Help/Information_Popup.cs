using Encore.Engine;

namespace Encore.Game;

/// <summary>Help in steps: a picture, a few words, a dot for each step.</summary>
public class Information_Popup : ModalWithClosePopup
{
    public Image? icon;
    public Label? titleInformation, textDescription;

    /// <summary>The filled dot of each step; its parent is the empty one.</summary>
    public SceneObject[] stepsCircles = [];
    public IReadOnlyList<InformationData> informationDatas = [];
    public Button? arrowLeft, arrowRight;

    /// <summary>Slides in with each step.</summary>
    public Animator? page;

    /// <summary>Lets the page be swiped to the next step and back.</summary>
    public UIDragger? dragger;

    public int currentStep;
    public InformationData? currentData;

    public void ShowInformation(string dataName)
    {
        currentData = informationDatas.FirstOrDefault(data => data.Name == dataName);
        currentStep = 0;
        Show();
    }

    public void ChangeStep(bool right)
    {
        currentStep += right ? 1 : -1;
        Show();
        page?.Play(right ? "FromRight" : "FromLeft");
    }

    /// <summary>Past the last step the popup closes.</summary>
    public void NextStep()
    {
        if (currentStep + 1 < currentData?.informationSteps.Length) ChangeStep(true);
        else OnCloseButton();
    }

    /// <summary>A page that was swiped off gives way to its neighbour.</summary>
    public void OnSwiped(float target)
    {
        if (target == 0) return;
        dragger!.ResetContent();
        ChangeStep(right: target < 0);
    }

    public void SetStep(int step)
    {
        currentStep = step;
        Show();
    }

    private void Show()
    {
        if (currentData is not { } data)
        {
            Log.Error("The popup has no such help.");
            return;
        }
        var steps = data.informationSteps;
        for (var i = 0; i < stepsCircles.Length; i++)
        {
            stepsCircles[i].Parent!.Active = i < steps.Length;
            stepsCircles[i].Active = i == currentStep;
        }
        titleInformation?.Text = "@" + data.titleInformation;
        textDescription?.Text = "@" + steps[currentStep].stepDescription;
        icon?.Picture = steps[currentStep].stepScreen;
        arrowLeft?.Object.Active = currentStep > 0;
        arrowRight?.Object.Active = currentStep < steps.Length - 1;
        dragger?.MinX = currentStep < steps.Length - 1 ? -dragger.DeltaLimit : 0;
        dragger?.MaxX = currentStep > 0 ? dragger.DeltaLimit : 0;
    }
}
