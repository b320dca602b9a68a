import type { ReactNode } from 'react';
import { View } from 'react-native';
import { palette, AtomicStyles as s, Text } from '../../../ComponentLibrary';

const textStyle = [s.fSize(14), s.lh(24), s.color(palette.body)];

interface CardProps {
  title: string;
  children: ReactNode;
}

export const CancellationSection = ({ title, children }: CardProps) => (
  <View style={[s.plr(16), s.pt(20)]}>
    <Text style={[s.mb(12), s.fSize(18), s.fWeight('600'), s.color(palette.ink)]}>{title}</Text>
    {children}
  </View>
);

export const GreyBox = ({ children }: { children: ReactNode }) => (
  <View style={[s.pa(16), s.radiusA(10), s.bgColor(palette.page)]}>{children}</View>
);

const Lines = ({ of: texts }: { of: string[] }) =>
  texts.map(text => (
    <Text key={text} style={textStyle}>
      {text}
    </Text>
  ));

export const Conditions = () => (
  <GreyBox>
    <Lines
      of={[
        '为保障您的信息、财产安全，提交的注销 申请生效前，澜岳岚隼团队将进行以下 验证：',
        '1. 账号处于安全状态',
      ]}
    />
    <Text style={[s.fSize(12), s.lh(20), s.color(palette.muted)]}>
      （账号没有被盗，被封等风险；账号一年内无异常行为；账号无任何纠纷。）
    </Text>
    <Lines of={['2. 财务余额已结清', '3. 库存已结清', '4. 订单已全部完成']} />
  </GreyBox>
);

export const CancellationNotice = () => (
  <CancellationSection title="澜岳岚隼账号注销须知">
    <GreyBox>
      <Lines
        of={[
          '在您申请注销账号之前，请认真阅读本须知。注销成功后，您将放弃：',
          '1. 使用该账号的手机号、邮箱登录系统；',
          '2. 账号下的财务余额，且无法恢复；',
          '3. 账号下的库存，且无法恢复；',
          '4. 账号下的订单，且无法恢复。',
          '账号一经注销，与其有关的记录、资料和权益都将清除，由此造成的后果由您自行承担。请您在申请前备份好所需的资料和凭证。',
          '您点击“已阅读并同意”，即表示您已理解并同意本须知的全部内容。',
          '请您重点阅读免除或限制责任的条款，以及涉及您财产权益的条款。',
          '如有疑问，请通过个人中心的咨询投诉入口与我们联系。',
        ]}
      />
    </GreyBox>
  </CancellationSection>
);

export const Consequences = () => (
  <CancellationSection title="注销确认">
    <GreyBox>
      <Text style={[s.mb(4), s.fSize(15), s.lh(24), s.fWeight('600'), s.color(palette.alert)]}>
        请谨慎操作！
      </Text>
      <Lines
        of={[
          '注销后澜岳岚隼将做以下处理：',
          '1、无法使用账号\\手机号\\邮箱等登录系统。',
          '2、释放关联账号的手机号、邮箱等基本信息。',
          '3、清理账号关联的财务余额、订单、库存、门店和仓库等数据。',
          '4、若此账号为管理账号，请线下沟通分公司或营销中心对KDV账户终止合作贸易关系；若此账号为用户账号，请线下沟通商家老板。',
        ]}
      />
    </GreyBox>
  </CancellationSection>
);
