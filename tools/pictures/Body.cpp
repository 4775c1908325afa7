/*
 * Turns a person's attributes into one SVG group, in a space where x 65 is the middle of the
 * figure and y 300 the ground. The constructor reads proportions and fills a table of colours, in
 * which a name with "2" added is the shaded form. draw() then chooses a standing or a walking
 * pose, and the limbs and hanging cloth are worked out from that pose's ankles, angles and hip
 * height. SVG paints later shapes over earlier ones, so the order in which the pieces are joined
 * decides what covers what.
 */
#include "Body.h"

#include "Head.h"
#include "Limbs.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <numbers>
#include <sstream>
#include <vector>

namespace {

constexpr double MIDDLE = 65, GROUND = 300;
constexpr double ANKLE = 9; // above the ground
constexpr int WALK_FRAMES = 8;
// The street rolls past at 100 points a second, and the walk shows ten pictures
// in it: a foot on the ground must fall back by as much, or it slides.
constexpr double ROLLED = 10;
// Being more than half, it leaves both feet on the ground for a tenth of the walk, twice in each
// round: 0.6 - 0.5 = 0.1.
constexpr double STANDS = 0.6; // part of the walk that a foot is on the ground

struct Arm {
    // Both angles are measured from straight down. The lower one does not add to the upper one, so
    // an arm with equal values is straight.
    double upper = 0, lower = 0; // degrees from hanging straight down
};

struct Foot {
    Joint ankle;
    double turn = 0;
};

// Where the limbs are for one picture. standing() or walking() fills it, and the drawing methods
// only read it. The feet are given as places and the knees follow from them, while the arms are
// given as angles and the hands follow.
struct Pose {
    Arm nearArm, farArm;
    Foot nearFoot, farFoot;
    double hip = 100; // above the ground
    double lean = 0, narrow = 1, turn = 1.2;
    // Besides bending the knees, this brings hips and shoulders closer together, drops held things
    // and lets cloth follow the legs.
    bool walks = false;
};

std::string group(const std::string& transform, const std::string& drawing)
{
    return "<g transform=\"" + transform + "\">" + drawing + "</g>";
}

std::string shift(double x, double y)
{
    return "translate(" + written(x) + " " + written(y) + ")";
}

std::string band(Joint a, Joint b, double thick, const std::string& colour)
{
    // "thick" is half the width of the band, hence the doubling for the stroke.
    return "<path stroke=\"" + colour + "\" stroke-width=\"" + written(2 * thick) + "\" d=\"M" + written(a.x) + " "
        + written(a.y) + "L" + written(b.x) + " " + written(b.y) + "\"/>";
}

// Drawn looking to the right, the left arm and leg of the picture being near.
class Body {
public:
    Body(const Names& given, const Icons& icons, const Wardrobe& wardrobe, const std::string& place);

    std::string draw() const;

private:
    std::string word(const std::string& key, const std::string& otherwise = "") const;
    double number(const std::string& key, double otherwise) const;
    std::vector<double> numbers(const std::string& key, const std::string& otherwise) const;
    std::string shape(const std::string& name) const { return _wardrobe.draw(name, _looks, _place); }
    // Near limbs take the plain colour and far ones the shade. A look that already ends in "2" has
    // no darker form and is used for both, so "trim2" stays "trim2" on the far side. A look
    // missing from the table throws.
    std::string tone(const std::string& look, bool near) const
    {
        return _looks.at(near || look.back() == '2' ? look : look + "2");
    }

    Pose standing() const;
    Pose walking(int frame) const;
    Foot step(double time) const;
    Joint hip(const Pose& pose, bool near) const;
    Joint knee(const Pose& pose, bool near) const;
    std::string leg(const Pose& pose, bool near) const;
    std::string arm(const Pose& pose, bool near) const;
    std::string cloth(const Pose& pose, double length, double flare, const std::string& look) const;
    std::string trunk() const;

    // The names and the wardrobe are only referred to, so they must outlive this object.
    const Names& _given;
    const Wardrobe& _wardrobe;
    const std::string _place;
    const Head _head;
    // Members are set up in the order they stand here: word() needs _given to fill _build, and
    // _slim is worked out from _build. Keep that order when adding fields.
    const std::string _build;
    const bool _slim;
    double _legs, _torso, _skull; // lengths against a grown-up's
    Looks _looks;
};

Body::Body(const Names& given, const Icons& icons, const Wardrobe& wardrobe, const std::string& place)
    : _given(given)
    , _wardrobe(wardrobe)
    , _place(place)
    , _head(given, icons, wardrobe, place)
    , _build(word("build", "man"))
    , _slim(_build != "man" && _build != "stout")
{
    // Three numbers: legs, torso and skull. Fewer than three make at() throw. The legs become
    // points at once, 1 being 100 points, while the other two stay factors.
    const std::vector<double> size = numbers("proportions", "1 1 1");
    _legs = size.at(0) * 100;
    _torso = size.at(1);
    _skull = size.at(2);

    const auto look = [&](const std::string& name, const std::string& colour, const std::string& shade) {
        _looks[name] = colour;
        _looks[name + "2"] = shade;
    };
    for (const auto& [name, usual] : Names{
             {"main", "#3f9bd8"}, {"trim", "#ffffff"}, {"low", "#42506b"}, {"shoe", "#e9eef2"}, {"scarf", "#7fb7b0"}}) {
        const std::string colour = word(name, usual);
        look(name, colour, toned(colour, 0.8));
    }
    const std::string hair = word("hairColour", "#212121");
    // This compares text, so only the first digit of the red part decides: "#4f3020" is below "#5"
    // and takes the factor 1.14, "#503020" is not and takes 0.86. Very dark hair thus gets a shade
    // that differs by the opposite factor.
    look("hair", hair, toned(hair, hair < "#5" ? 1.14 : 0.86));
    look("skin", _head.skin(), _head.skinShade());
    look("white", "#fdfdfd", "#dbe1ea");
    // Brows follow the hair unless they have their own colour. They get no "2" form.
    _looks["brow"] = word("browColour", hair);
}

std::string Body::word(const std::string& key, const std::string& otherwise) const
{
    const auto found = _given.find(key);
    // An attribute that is present but empty counts as absent, so a formula that yields nothing
    // brings back the default.
    return found == _given.end() || found->second.empty() ? otherwise : found->second;
}

double Body::number(const std::string& key, double otherwise) const
{
    // The default passes through text too and so keeps at most three decimals. Text that does not
    // start with a number makes std::stod throw.
    return std::stod(word(key, written(otherwise)));
}

std::vector<double> Body::numbers(const std::string& key, const std::string& otherwise) const
{
    std::istringstream stream(word(key, otherwise));
    std::vector<double> result;
    // Reading stops quietly at the first thing that is no number. Callers take the values with
    // at(), which throws if too few were found.
    for (double value; stream >> value;)
        result.push_back(value);
    return result;
}

Joint Body::hip(const Pose& pose, bool near) const
{
    // A walker is seen from the side, so the hips lie almost behind each other; a standing figure
    // shows both, near on the left and far on the right.
    const double apart = (pose.walks ? 3 : _slim ? 9.5 : 11.5) * _torso;
    return {MIDDLE + (near ? -apart : apart), GROUND - pose.hip};
}

// Two bones of one length bend forwards as far as the foot asks for.
Joint Body::knee(const Pose& pose, bool near) const
{
    const Joint from = hip(pose, near), to = (near ? pose.nearFoot : pose.farFoot).ankle;
    const Joint middle = between(from, to, 0.5);
    if (!pose.walks)
        return middle;
    // The knee lies off the middle of the line from hip to ankle, at a right angle to it, by
    // Pythagoras. With legs of 100 a bone is 46.25, so a foot 80 away gives the root of 46.25² -
    // 40², about 23 points. If the foot is further away than both bones reach, max() makes that 0
    // and the leg is straight.
    const double reach = std::hypot(to.x - from.x, to.y - from.y), bone = (_legs - ANKLE + 1.5) / 2;
    const double bend = std::sqrt(std::max(bone * bone - reach * reach / 4, 0.0));
    // The foot is below the hip, so this sign pushes the knee to the right, the way the figure
    // walks.
    return {middle.x + bend * (to.y - from.y) / reach, middle.y - bend * (to.x - from.x) / reach};
}

std::string Body::leg(const Pose& pose, bool near) const
{
    const Foot& foot = near ? pose.nearFoot : pose.farFoot;
    const Joint from = hip(pose, near), bend = knee(pose, near), to = foot.ankle;
    const double thigh = (_slim ? 10 : 11) * _torso, middle = (_slim ? 8 : 9.5) * _torso;
    const double calf = (_slim ? 5.6 : 7.5) * _torso;
    const std::string cut = word("bottom", "trousers");

    // The shoe comes first so that the trouser leg falls over it. Its size never drops below 0.62,
    // and standing() raises the ankle by the same measure; change both together or small figures
    // no longer stand on the ground.
    std::string out = group(
        shift(to.x, to.y) + " rotate(" + written(foot.turn) + ") scale(" + written(std::max(_torso, 0.62)) + ")",
        shape(word("shoes", "sneakers")));
    if (cut == "trousers") {
        // The extra width counts fully at the hem and half at the knee, on both pieces that meet
        // there, so that they join without a step. Standing trousers reach a little past the
        // ankle, walking ones end before it.
        const double wide = number("wide", 0) * _torso;
        return out
            + limb(bend, middle + 1.2 + wide / 2, between(bend, to, pose.walks ? 0.92 : 1.03), calf + 1.6 + wide,
                tone("low", near), true)
            + limb(from, thigh + 1.2, bend, middle + 1.2 + wide / 2, tone("low", near));
    }
    // Any other cut starts from bare legs. Shorts go over the thighs here, while a skirt is added
    // by draw() once both legs are there.
    out += limb(bend, middle, to, calf, tone("skin", near)) + limb(from, thigh, bend, middle, tone("skin", near));
    if (cut == "shorts")
        out += limb(from, thigh + 1.5, between(from, bend, 0.95), middle + 3, tone("low", near), true);
    return out;
}

// What hangs from the waist over both legs: skirts, and the tails of coats and
// long shirts. The length is a part of the legs'.
std::string Body::cloth(const Pose& pose, double length, double flare, const std::string& look) const
{
    // With legs of 100, a torso of 1 and a length of 0.5, a standing figure has its top at 300 -
    // 100 - 4 = 196 and its hem at 196 + 91 * 0.5 = 241.5.
    const double top = GROUND - pose.hip - 4 * _torso, hem = top + (_legs - ANKLE) * length;
    const double waist = (_build == "matron" ? 28.5 : _slim ? 25.5 : 27) * _torso * pose.narrow;
    struct Width {
        double left, right, y;
    };
    // Rows from top to hem, each with its left and right end. There are at least two, and edge()
    // relies on their order from top to bottom.
    std::vector<Width> widths{{MIDDLE - waist, MIDDLE + waist, top}};
    if (pose.walks) {
        // It gives way to the knees, and below them to the shins.
        const Joint knees[] = {knee(pose, true), knee(pose, false)}, feet[] = {pose.nearFoot.ankle, pose.farFoot.ankle};
        const double bend = (knees[0].y + knees[1].y) / 2, room = 10 * _torso;
        const auto add = [&](double y, Joint a, Joint b) {
            widths.push_back({std::min({a.x - room, b.x - room, MIDDLE - waist + 4}),
                std::max({a.x + room, b.x + room, MIDDLE + waist - 4}), y});
        };
        // A hem close to the knees or above them needs no row of its own there; two rows so near
        // each other would put a kink in the edge.
        if (hem > bend + 8)
            add(bend, knees[0], knees[1]);
        // How far down the shins the hem is, 0 at the knees and 1 at the ankles. With knees at 245
        // and a hem at 268 this is 23 / 46 = 0.5, so the hem spans the middles of both shins. A
        // hem above the knees gives 0 and takes their width.
        const double low = std::clamp((hem - bend) / (GROUND - ANKLE - bend), 0.0, 1.0);
        add(hem, between(knees[0], feet[0], low), between(knees[1], feet[1], low));
    } else {
        widths.push_back({MIDDLE - waist - flare * _torso, MIDDLE + waist + flare * _torso, hem});
    }

    // The edge at a part of the width, falling softly from one height to the next.
    const auto edge = [&](double part, bool down) {
        std::string path;
        const auto at
            = [&](const Width& width) { return written(width.left + (width.right - width.left) * part) + " "; };
        for (size_t i = 1; i < widths.size(); ++i) {
            const Width& from = down ? widths[i - 1] : widths[widths.size() - i];
            const Width& to = down ? widths[i] : widths[widths.size() - i - 1];
            // The control points lie straight below or above the ends of each piece, so pieces
            // meet upright and without a corner. Going up, the difference is negative and the same
            // sum still holds.
            const double soft = (to.y - from.y) * 0.35;
            path += "C" + at(from) + written(from.y + soft) + " " + at(to) + written(to.y - soft) + " " + at(to)
                + written(to.y);
        }
        return path;
    };
    // Fills from a part of the width to the right edge: along the waist, down the right side, back
    // along a sagging hem and up the inner line. Part 0 is the whole cloth. For the shade the
    // inner corner is lowered, because the whole cloth already sags there and a strip of the plain
    // colour would show below it.
    const auto panel = [&](double part, const std::string& colour) {
        const Width& last = widths.back();
        const double below = last.left + (last.right - last.left) * part;
        return "<path fill=\"" + colour + "\" d=\"M" + written(MIDDLE - waist + 2 * waist * part) + " " + written(top)
            + "H" + written(MIDDLE + waist) + edge(1, true) + "Q" + written((last.right + below) / 2) + " "
            + written(hem + 4 * _torso) + " " + written(below) + " " + written(hem + (part > 0 ? 2.5 * _torso : 0))
            + edge(part, false) + "Z\"/>";
    };
    // The shade begins where that of the trunk ends.
    return panel(0, _looks.at(look)) + panel(0.5 + 8 * _torso * pose.narrow / waist, _looks.at(look + "2"));
}

std::string Body::arm(const Pose& pose, bool near) const
{
    const Arm& bones = near ? pose.nearArm : pose.farArm;
    const double out = (_slim ? (_build == "woman" ? 18.5 : 20.5) : 22.5) * (pose.walks ? 0.45 : 1);
    const double thick = _slim ? 0.82 : 1, loose = number("loose", 0);
    // These are points in the drawing of the trunk, where the waist is at 65, 200. draw() scales,
    // leans and places the arm along with it, so neither torso nor lean may be applied here.
    const Joint shoulder{MIDDLE + (near ? -out : out), 121};
    const Joint elbow = along(shoulder, bones.upper, 33), wrist = along(elbow, bones.lower, 27);
    const Joint palm = along(wrist, bones.lower, 6);

    std::string drawing;
    // The thing comes before the hand, so the fingers close over it. Walkers hold nothing.
    if (const std::string thing = word(near ? "holds" : "holdsFar"); !thing.empty() && !pose.walks)
        drawing += group(shift(palm.x, palm.y), shape(thing));
    const std::string skin = tone("skin", near);
    const double thumb = near ? 50 : pose.walks ? 50 : -50;
    drawing += limb(wrist, 2.6 * thick, along(palm, bones.lower + thumb, 6.5 * thick), 2.1 * thick, skin)
        + limb(wrist, 5.2 * thick, palm, 6.4 * thick, skin) + limb(shoulder, 8 * thick, elbow, 7 * thick, skin)
        + limb(elbow, 7 * thick, wrist, 5.2 * thick, skin);

    // Sleeves are laid over the bare arm and are a little thicker than it at each joint. A word
    // not known below leaves the arm bare. The cuff comes last and takes the final 14 hundredths
    // of a long sleeve's forearm.
    const std::string sleeve = word("sleeve", "long"), cover = tone(word("sleeveLook", "main"), near);
    if (sleeve == "long") {
        const double middle = 8.8 * thick + loose * 0.6;
        drawing += limb(elbow, middle, wrist, 7 * thick + loose, cover, true)
            + limb(shoulder, 9.8 * thick, elbow, middle, cover);
        if (const std::string cuff = word("cuff"); !cuff.empty())
            drawing += band(between(elbow, wrist, 0.86), wrist, 7.3 * thick + loose, tone(cuff, near));
    } else if (sleeve == "half") {
        drawing += limb(elbow, 8.8 * thick + loose, between(elbow, wrist, 0.35), 8 * thick + loose, cover, true)
            + limb(shoulder, 9.8 * thick, elbow, 8.8 * thick + loose, cover);
    } else if (sleeve == "short") {
        drawing += limb(shoulder, 10 * thick, between(shoulder, elbow, 0.78), 10 * thick + loose, cover, true);
    } else if (sleeve == "cap") {
        drawing += limb(shoulder, 9 * thick, between(shoulder, elbow, 0.35), 9 * thick, cover, true);
    }
    return drawing;
}

std::string Body::trunk() const
{
    // "top" may name several pieces, laid over each other in the order written. They are clipped
    // to the outline of the trunk, but collars are kept apart, since they must stand over the neck
    // and may reach beyond that outline.
    std::string inside, over;
    std::istringstream cuts(word("top", "tee"));
    for (std::string cut; cuts >> cut;) {
        inside += shape(cut);
        if (_wardrobe.has(cut + "-collar"))
            over += shape(cut + "-collar");
    }
    const std::string outline = shape(_build);
    // Pictures hold several people: the same outline shares one name.
    const std::string name = "trunk-" + _build;
    return "<clipPath id=\"" + name + "\">" + outline + "</clipPath><g fill=\"" + _looks.at("main") + "\">" + outline
        + "</g><g clip-path=\"url(#" + name + ")\">" + inside + shape("dusk") + "</g>" + shape("neck") + over;
}

Pose Body::standing() const
{
    Pose pose;
    const std::vector<double> arms = numbers("arms", "-12 1 12 3");
    pose.nearArm = {arms.at(0), arms.at(1)};
    pose.farArm = {arms.at(2), arms.at(3)};
    pose.lean = number("lean", 0);
    pose.hip = _legs;
    pose.turn = number("turn", 1.2);
    // With the usual build and stance the ankles stand at 65 - 11.5 - 1.5 = 52 and at 78, each a
    // little outside its hip.
    const double apart = number("stance", 1.5) * _torso, ankle = GROUND - ANKLE * std::max(_torso, 0.62);
    pose.nearFoot.ankle = {hip(pose, true).x - apart, ankle};
    pose.farFoot.ankle = {hip(pose, false).x + apart, ankle};
    return pose;
}

// Where a foot is in its walk: first on the ground, then in the air.
Foot Body::step(double time) const
{
    time -= std::floor(time);
    // The stride is 10 * 8 * 0.6 = 48 points, so a foot lands at 92 and leaves the ground at 44.
    // Spread over the 4.8 pictures it stands, that is 10 points a picture, as the street needs.
    const double stride = ROLLED * WALK_FRAMES * STANDS, front = MIDDLE + 3 + stride / 2;
    Foot foot;
    if (time < STANDS) {
        const double stood = time / STANDS, leaves = std::max(stood - 0.7, 0.0) / 0.3;
        // It lands on the heel and leaves over the toes.
        foot.ankle = {front - stride * stood, GROUND - ANKLE - 8 * leaves * leaves};
        foot.turn = stood < 0.15 ? -16 * (1 - stood / 0.15) : 36 * leaves * leaves;
    } else {
        // Both halves must agree where they meet. At the start of the swing the foot is at 44,
        // raised by 8 and turned by 36, just as it left; at the end it is at 92, on the ground and
        // turned by -16, just as it lands. The cosine lets it start and stop gently.
        const double swung = (time - STANDS) / (1 - STANDS), eased = (1 - std::cos(swung * std::numbers::pi)) / 2;
        foot.ankle = {
            front - stride + stride * eased, GROUND - ANKLE - 8 * (1 - swung) - 9 * std::sin(swung * std::numbers::pi)};
        foot.turn = 36 * (1 - swung) * (1 - swung) - 16 * swung * swung;
    }
    return foot;
}

Pose Body::walking(int frame) const
{
    // Pictures count from 1, and picture 9 would equal picture 1, so the eight repeat without a
    // jump.
    const double now = double(frame - 1) / WALK_FRAMES;
    Pose pose;
    pose.walks = true;
    pose.nearFoot = step(now);
    pose.farFoot = step(now + 0.5);
    // Each arm swings with the leg of the other side.
    const double swing = std::cos((now - 0.03) * 2 * std::numbers::pi);
    // The lower angle stays 10 to 26 degrees ahead of the upper one, so an elbow never bends
    // backwards. The near arm goes from -28 and -18 behind to 24 and 50 in front.
    pose.nearArm = {-26 * swing - 2, -26 * swing + 16 - 8 * swing};
    pose.farArm = {26 * swing - 2, 26 * swing + 16 + 8 * swing};
    // The hip sinks twice in each round, once for each step. It is lowest, 4.8 below the full
    // legs, at 0.05 and 0.55, halfway through the times when both feet are on the ground.
    pose.hip = _legs - 3.2 - 1.6 * std::cos((now - 0.05) * 4 * std::numbers::pi);
    pose.lean = 2;
    pose.narrow = 0.8;
    pose.turn = 2;
    return pose;
}

std::string Body::draw() const
{
    const std::string frame = word("frame");
    const Pose pose = frame.empty() ? standing() : walking(std::stoi(frame));
    // The head is not part of the leaning group, so its neck is found here with the same lean and
    // scale: 100 points above the waist, which is y 100 in the trunk's drawing.
    const Joint waist{MIDDLE, GROUND - pose.hip}, neck = along(waist, 180 - pose.lean, 100 * _torso);
    // The rightmost step applies first: the waist of the drawing moves to the origin, is scaled
    // and leaned there, and then goes to the waist of the pose.
    const std::string upper = shift(waist.x, waist.y) + " rotate(" + written(pose.lean) + ") scale(" + written(_torso)
        + ") " + shift(-MIDDLE, -200);
    const std::string narrowed = shift(MIDDLE, 0) + " scale(" + written(pose.narrow) + " 1) " + shift(-MIDDLE, 0);
    // The head tilts about 16, 28 of its own drawing. Scaled by 3.25 that is 52, 91, so the pivot
    // lies straight above the neck, 9 points for a skull of 1.
    const std::string skull = shift(neck.x - 52 * _skull, neck.y - 100 * _skull) + " scale(" + written(3.25 * _skull)
        + ") rotate(" + written(number("tilt", 0)) + " 16 28)";
    const bool armsMeet = word("armsMeet") == "1" && !pose.walks;

    // From back to front: what lies behind the head, the far arm, legs, hanging cloth, trunk, near
    // arm, face. When the arms meet in front of the body, the far one moves behind the near one
    // but over the trunk.
    std::string drawing = group(skull, _head.behind(_looks));
    if (!armsMeet)
        drawing += group(upper, arm(pose, false));
    drawing += leg(pose, false) + leg(pose, true);
    if (word("bottom", "trousers") == "skirt")
        drawing += cloth(pose, number("length", 0.5), number("flare", 6), "low");
    if (const double tail = number("tail", 0); tail > 0)
        drawing += cloth(pose, tail, number("tailFlare", 2), "main");
    drawing += group(upper, group(narrowed, trunk()) + (armsMeet ? arm(pose, false) : "") + arm(pose, true))
        + group(skull, _head.front(_looks, pose.turn, word("mood") == "sad"));

    // Mirroring turns x into 130 - x, which leaves the middle at 65. It applies before the shift,
    // so the figure turns round on its spot.
    const std::string mirrored = word("looks") == "left" ? " translate(130 0) scale(-1 1)" : "";
    return group(shift(number("x", MIDDLE) - MIDDLE, number("y", GROUND) - GROUND) + mirrored, drawing);
}

}

std::string drawBody(const Names& given, const Icons& icons, const Wardrobe& wardrobe, const std::string& place)
{
    // The body keeps references to these arguments, so it lives only for this one call.
    return Body(given, icons, wardrobe, place).draw();
}
